using Pallmere.Content.Events;

namespace Pallmere.Play.Tests;

public sealed partial class Player
{
    public static readonly GameFeatureFlags[] DatedEvents =
    [
        GameFeatureFlags.CHEST_EVENT, GameFeatureFlags.TILE_EVENT, GameFeatureFlags.MAZE_EVENT, GameFeatureFlags.MULTI_STAGE_EVENT,
        GameFeatureFlags.TIMED_STAGES_EVENT, GameFeatureFlags.MARKET_CHALLENGE, GameFeatureFlags.GOLDEN_PASS,
        GameFeatureFlags.EVENT_MERCHANT_EVENT,
    ];

    /// <summary>Returns nine in the morning of an event's day, counted from 0, for <see cref="PlaySetup.Date"/>.</summary>
    public static DateTime DayOf(Key eventType, int day = 0) =>
        EventEditions.RhythmOf(eventType).LastStartBy(new PlaySetup().Date).AddDays(day).AddHours(9);

    /// <summary>Waits for the next announcement, which only appears after a quiet moment.</summary>
    public IEnumerator AwaitAnnouncement()
    {
        yield return UntilMainHud();
        yield return Skip(TimeSpan.FromMinutes(3));
    }

    /// <summary>Claims the rewards at the end of an event, and checks that they are those in the window.</summary>
    public IEnumerator ClaimEventEnd()
    {
        var window = Part<EventEndWindow>();
        var shown = window.ClaimableRewardsPanel.Rewards.SpawnedItems.Cast<RewardImageWithTooltip>().ToDictionary(
            static slot => slot.TooltipSource.ZoneTypeSource, static slot => int.Parse(string.Concat(slot.NumberText.Text.Where(char.IsDigit))));
        var types = shown.Keys.Union([Key.SoftCurrency, Key.HardCurrency, Key.Energy]).ToArray();
        // The coins may complete a task of the daily challenge, which gives a reward as well.
        var before = Array.ConvertAll(types, AmountOf);
        var tasks = Listen<MergeTwoDailyChallengeTaskCompleted>();
        yield return Click(window.ClaimRewardButton);
        yield return null;
        var paid = types.Select((type, index) => AmountOf(type) - before[index]
            - tasks.SelectMany(static task => task.Rewards).Where(reward => reward.ZoneType == type).Sum(static reward => reward.Value));
        Assert.Equal(types.Select(type => shown.GetValueOrDefault(type)), paid);
    }

    /// <summary>Leaves the stage of an event that has just been completed.</summary>
    public IEnumerator GetSentHome()
    {
        yield return Click<GenericPopupView>("GreenButton");
        yield return Until(() => CurrentStage == EntityIdConstants.HomeStage && IsInActiveZone);
        yield return Settle();
        yield return UntilMainHud();
    }
}
