#include "equipment/EquipFragmentPool.h"

const PoolOf pool(DataPool::m_EquipFragmentPool);
