namespace Modules.ZoneSimulation.Logic;

public interface IZoneForcedEventEndInfo
{
    bool HasRewardData();
    List<ZoneIntData>? GetRewards();

    /// <summary>Whether an event is being ended. Rewards are then collected for the player and not stored at once.</summary>
    bool IsForceEndingAnEvent();
}

public interface IZoneForcedEventEndLogic : IZoneForcedEventEndInfo
{
    /// <summary>Ends the active event. If the rules refuse a step, the operation ends without an error.</summary>
    void FinishActiveEvent(Key eventType);

    void AddReward(ZoneIntData reward);
    void CollectRewards();
    void SetRewards(List<ZoneIntData> rewards);
}
