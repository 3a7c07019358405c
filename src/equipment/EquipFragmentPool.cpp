/*
 * Ties the pool of equipment fragments to its global reference.
 */
#include "equipment/EquipFragmentPool.h"

const PoolOf equipFragmentPool(DataPool::m_EquipFragmentPool);
