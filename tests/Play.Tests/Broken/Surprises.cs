using Pallmere.Content.Events;

namespace Pallmere.Play.Tests;

/// <summary>Causes things that the player hasn't asked for, whatever is open at that moment.</summary>
internal sealed class Surprises(Player player, Random random)
{
    /// <summary>The stages that are reached with the map. Others are entered in their own ways.</summary>
    private static readonly ZoneStageType[] OnTheMap =
    [
        ZoneStageType.Buildable, ZoneStageType.Exploration, ZoneStageType.TimedStage, ZoneStageType.MazeEventStage,
        ZoneStageType.MultiStageEventStage,
    ];

    /// <summary>The events that follow one another, so that one of them is always active.</summary>
    private static readonly Key[] Events = [Key.TileEvent, Key.ChestEvent, Key.MazeEvent, Key.MultiStageEvent];

    private DateTime Now => player.Services.TimeService.GetDateTimeNow();

    public (string Name, Action Begin) Draw()
    {
        (string Name, Action Begin)[] ofTimeAndPlace = [("a journey", () => Depart()), ("an event's end", EndEvent)];
        // These gifts are only used offline, because a server wouldn't know about them.
        (string Name, Action Begin)[] gifts = [("a talk", player.BeginChat), ("a prize", WinPrize), ("a new level", player.GiveLevel)];
        (string Name, Action Begin)[] all = player.IsOnline ? ofTimeAndPlace : [.. ofTimeAndPlace, .. gifts];
        return all[random.Next(all.Length)];
    }

    /// <summary>Travels to a random stage that can be reached with the map.</summary>
    /// <returns>The stage, or null if there is no other.</returns>
    public EntityId? Depart()
    {
        var stages = player.Zone.StageLogic;
        var open = player.Zone.GameDesign.StageConfigs.Where(stage => OnTheMap.Contains(stage.StageType))
            .Select(static stage => stage.StageId).Where(stage => stage != player.CurrentStage && stages.IsStagePlayable(stage, Now)).ToList();
        if (open.Count == 0)
            return null;
        var goal = open[random.Next(open.Count)];
        player.Publish(new ZoneState.RequestStageSwitchAction(goal));
        return goal;
    }

    private void EndEvent() => Time.Skip(Events.Min(kind =>
    {
        var rhythm = EventEditions.RhythmOf(kind);
        return rhythm.RunningOrNextStart(Now) + rhythm.Length;
    }) - Now + TimeSpan.FromSeconds(1));

    private void WinPrize() =>
        player.Publish(new OpenRewardScreenCommand([new(Key.SoftCurrency, 50), new(Key.Energy, 10)], RewardAlreadyApplied: true));
}
