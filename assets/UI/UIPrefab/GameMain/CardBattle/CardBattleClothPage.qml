import Look

Formation { hint: "Chỉ đổi cách bày trên trang này. Ra trận, mỗi tướng vẫn đứng ở chỗ đã đăng ký." }
