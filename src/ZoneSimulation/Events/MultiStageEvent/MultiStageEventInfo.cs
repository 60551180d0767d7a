/*
 * Carries the parts of an event's config meant for callers. Its lists are the config's own
 * instances, so don't modify them.
 */
namespace Modules.ZoneSimulation.Info;

[JsonRecord]
public struct ZoneMultiStageEventInfo
{
    public EntityId EventId;
    public List<EntityId> EventStages;
    public List<ZoneIntData> EventTaskBoardMainRewards;
    public List<ZoneIntData> FinalQuestRewards;
    public EntityId EventTaskBoardId;
    public string ShopOfferId;
    public List<EntityId> BuildingStagesScreenCloseShopOpenTriggers;
    public Key ShopOfferResource;
}
