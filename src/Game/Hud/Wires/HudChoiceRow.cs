namespace Pallmere.Game.Hud;

/// <summary>The order in which things come before the main HUD. Ranks, ends and campaigns come on every stage, the rest at home.</summary>
public enum HudTurn
{
    /// <summary>Before the end, which would drop the last day's reward.</summary>
    DailyRank,
    EventEnd,
    ForcedEventEnd,
    CharacterMigration,
    EventStart,
    ChestDailyReward,
    GoldenPassMilestone,
    EventMerchant,
    CompletedCollection,
    ReferralReward,
    Reminder,
    PiggyBank,
    Offer,
    Campaign,
    Rating,
}

/// <summary>Either a screen, perhaps with data, or an action.</summary>
public sealed record HudChoiceRow(HudTurn Turn, Func<bool> IsDue, UiViewType? View, Func<IUiData?>? Data, Action? Action)
{
    /// <summary>The others answer what the player has just done.</summary>
    public bool IsAnnouncement => View != null && Turn is not (HudTurn.GoldenPassMilestone or HudTurn.CompletedCollection);

    /// <summary>Something has closed under the player's hands, and this says why.</summary>
    public bool IsEnd => Turn is HudTurn.EventEnd or HudTurn.ForcedEventEnd;

    public bool AppliesOn(ZoneStageType stage) => stage == ZoneStageType.Buildable || Turn is <= HudTurn.ForcedEventEnd or HudTurn.Campaign;
}
