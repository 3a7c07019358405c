#include "heroes/CardFragmentPool.h"

const PoolOf pool(DataPool::m_CardFragmentPool);
