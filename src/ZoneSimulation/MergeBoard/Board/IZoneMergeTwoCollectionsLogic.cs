/*
 * Splits access to the collection into queries and commands, so that code which only reads can
 * depend on the smaller interface. The state is kept per item type, not per item on a board.
 */
namespace Modules.ZoneSimulation.Logic;

public interface IZoneMergeTwoCollectionsInfo
{
    ZoneMergeTwoCollectionsState.ItemState GetState(Key zoneType);
    bool IsHint(Key zoneType);
    bool IsKnown(Key zoneType);
    bool IsRewardCollected(Key zoneType);
    bool HasUncollectedRewards();
}

public interface IZoneMergeTwoCollectionsLogic : IZoneMergeTwoCollectionsInfo
{
    void SetHint(Key zoneType);
    void SetKnown(Key zoneType, BoardPosition position);
    void CollectReward(Key zoneType);
}
