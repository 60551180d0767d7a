namespace Pallmere.Game.Hud;

/// <summary>
/// The order in which things are shown before the main HUD. Ranks, ends and campaigns appear on every stage, the others only at home.
/// </summary>
public enum HudTurn
{
    /// <summary>This comes before the event's end, which would remove the reward of the last day.</summary>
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
