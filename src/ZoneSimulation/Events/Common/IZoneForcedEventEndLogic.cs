namespace Modules.ZoneSimulation.Logic;

public interface IZoneForcedEventEndInfo
{
    bool HasRewardData();
    List<ZoneIntData>? GetRewards();

    /// <summary>While this holds, grants are collected for the player instead of being stored.</summary>
    bool IsForceEndingAnEvent();
}

public interface IZoneForcedEventEndLogic : IZoneForcedEventEndInfo
{
    /// <summary>A refusal on the way ends the operation quietly.</summary>
    void FinishActiveEvent(Key eventType);

    void AddReward(ZoneIntData reward);
    void CollectRewards();
    void SetRewards(List<ZoneIntData> rewards);
}
