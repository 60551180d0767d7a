/*
 * Fills the shared start screen for a timed stage and sends the player's decision to join. Show
 * takes the stage, final reward and character from the config of the given event, and
 * PublishParticipation passes the request to TimedStageEventService.
 */
namespace Pallmere.Game.Events;

public sealed class TimedStageEventStartScreenView : StageEventStartScreenView
{
    [Install] public ITimedStageEventService TimedStageEventService = null!;
    [UiRef] public ZoneTypeImage StageIcon = null!;
    [UiRef] public LocalizedMeshText BannerText = null!;
    [UiRef] public RewardImageWithTooltip FinalReward = null!;
    [UiRef] public ZoneType3dUI Npc3dUi = null!;

    protected override IStageEventService Service => TimedStageEventService;

    protected override void Show(EntityId runningEventId)
    {
        // Read by id, because the event is running but not yet joined when this screen appears.
        var config = Player.TimedStageEvents.GetEventConfig(runningEventId);
        StageIcon.SetEntityId(config.StageId);
        BannerText.SetParameters(Translate(Player.Stage.GetStageName(config.StageId)));
        FinalReward.SetZoneType(config.FinalReward.ZoneType);
        FinalReward.SetCustomText("");
        Npc3dUi.ZoneType = config.NpcZoneType;
    }

    protected override void PublishParticipation(bool enterStage) =>
        MessageHub.Publish(new TimedStageEventService.ParticipateOnTimedStageEventAction(enterStage));
}
