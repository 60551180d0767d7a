namespace Modules.ZoneSimulation.Logic;

public interface IZoneQuestSystemsInfo : IQuestInfo;

/// <summary>Story quests, stage milestones and event milestones, which all hear of every fact in this order.</summary>
public interface IZoneQuestSystemsLogic : IZoneQuestSystemsInfo, IZoneQuestUpdateLogic;
