namespace Pallmere.Game.Events;

/// <summary>Travels to the event's next stage. If that needs a quest first, it opens the quests instead.</summary>
public sealed class TravelOnStateChart() : BaseActionStateChart("TravelOn")
{
    protected override void Act()
    {
        var stages = InfoService.Player.MultiStageEventInfo.GetActiveEventInfo()?.EventStages ?? [];
        var next = stages.IndexOf(InfoService.Player.Stage.CurrentStage) + 1;
        if (next > 0 && next < stages.Count)
            LandmarkDeparture.Request(stages[next], InfoService, MessageHub);
    }
}
