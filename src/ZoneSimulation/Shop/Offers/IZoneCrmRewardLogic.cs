/*
 * Separates the check for a waiting campaign reward from storing and collecting it.
 */
namespace Modules.ZoneSimulation.Logic;

public interface IZoneCrmRewardInfo
{
    bool HasRewardData();
}

public interface IZoneCrmRewardLogic : IZoneCrmRewardInfo
{
    void StoreRewardData(List<ZoneIntData> rewards);
    void CollectRewards();
}
