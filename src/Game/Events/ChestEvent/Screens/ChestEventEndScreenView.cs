/*
 * Connects the shared end screen to the chest event by supplying its key, converted end rewards,
 * finish action and the ranking event to wait for.
 */
namespace Pallmere.Game.Events;

public sealed class ChestEventEndScreenView : AbstractEventEndScreenView
{
    protected override Key EventType => Key.ChestEvent;

    protected override IReadOnlyList<ZoneIntData> GetEndRewards() => Player.ChestEvents.GetEventEndRewardsAfterConversion(Now);

    protected override void PublishFinishAction() => MessageHub.Publish(new ZoneFinishChestEventAction());

    protected override void WaitForEndRanking() => ShowEventEndOn<ZoneChestEventEndRankingDeterminedEvent>();
}
