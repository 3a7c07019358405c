import Look

CrossFinish {}
