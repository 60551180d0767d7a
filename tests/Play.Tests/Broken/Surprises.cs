using Pallmere.Content.Events;

namespace Pallmere.Play.Tests;

/// <summary>What comes without being asked for, and falls into whatever is open just then.</summary>
internal sealed class Surprises(Player player, Random random)
{
    /// <summary>The others have ways in of their own.</summary>
    private static readonly ZoneStageType[] OnTheMap =
    [
        ZoneStageType.Buildable, ZoneStageType.Exploration, ZoneStageType.TimedStage, ZoneStageType.MazeEventStage,
        ZoneStageType.MultiStageEventStage,
    ];

    /// <summary>Those that take turns, so that one of them always runs.</summary>
    private static readonly Key[] Events = [Key.TileEvent, Key.ChestEvent, Key.MazeEvent, Key.MultiStageEvent];

    private DateTime Now => player.Services.TimeService.GetDateTimeNow();

    public (string Name, Action Begin) Draw()
    {
        (string Name, Action Begin)[] ofTimeAndPlace = [("a journey", () => Depart()), ("an event's end", EndEvent)];
        // A server would know nothing of them.
        (string Name, Action Begin)[] gifts = [("a talk", player.BeginChat), ("a prize", WinPrize), ("a new level", player.GiveLevel)];
        (string Name, Action Begin)[] all = player.IsOnline ? ofTimeAndPlace : [.. ofTimeAndPlace, .. gifts];
        return all[random.Next(all.Length)];
    }

    /// <summary>To any stage that the map would lead to.</summary>
    /// <returns>None if there is no other.</returns>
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
