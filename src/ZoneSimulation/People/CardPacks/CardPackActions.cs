/*
 * Carries out the player's commands for card packs and their characters. Each struct holds the
 * arguments of one command, and its ExecuteOn passes the required ones to a single method of the
 * logic found through the locator, so no rule is checked here. FeatureMainType is the same
 * throughout, and FeatureSubType tells the commands apart.
 */
namespace Modules.ZoneSimulation.Actions.Friendship;

public struct ZoneOpenNpcGachaPackAction : IMultiplayerAction
{
    public required Key PackType;
    /// <summary>
    /// Decides the cards of the pack by itself, because OpenNpcGachaPack doesn't use the zone's
    /// random numbers. The same seed therefore has to travel with the action to get the same cards.
    /// </summary>
    public required ulong Seed;

    public DateTime ExecutionTime { get; set; }
    public ZoneRandomState RngStateBefore { get; set; }
    public ZoneRandomState RngStateAfter { get; set; }

    public bool UseHardCurrency;

    public readonly MainFeature FeatureMainType => MainFeature.NpcFriendship;
    public readonly string FeatureSubType => "open_pack";

    /// <summary>
    /// Being readonly, it can't change the action, so running it leaves the arguments and the
    /// stored random states as they were.
    /// </summary>
    public readonly void ExecuteOn(IZoneLocator locator) => locator.NpcGachaLogic.OpenNpcGachaPack(PackType, Seed);
}

/// <summary>
/// Goes to the featured pack logic, whereas opening packs and marking them as seen go to
/// NpcGachaLogic.
/// </summary>
public struct ZoneBuyFeaturedGachaPackAction : ISinglePlayerAction
{
    public required Key PackType;
    public required int Amount;

    public DateTime ExecutionTime { get; set; }
    public ZoneRandomState RngStateBefore { get; set; }
    public ZoneRandomState RngStateAfter { get; set; }

    public readonly MainFeature FeatureMainType => MainFeature.NpcFriendship;
    public readonly string FeatureSubType => "featured_gacha";

    public readonly void ExecuteOn(IZoneLocator locator) => locator.FeaturedGachaPackLogic.BuyFeaturedPack(PackType, Amount);
}

/// <summary>
/// Names no offer, so the logic has to find the current one itself.
/// </summary>
public struct ZoneMarkFeaturedGachaPackOfferSeenAction : ISinglePlayerAction
{
    public DateTime ExecutionTime { get; set; }
    public ZoneRandomState RngStateBefore { get; set; }
    public ZoneRandomState RngStateAfter { get; set; }

    public bool UseHardCurrency;

    public readonly MainFeature FeatureMainType => MainFeature.NpcFriendship;
    public readonly string FeatureSubType => "mark_featured_offer_seen";

    public readonly void ExecuteOn(IZoneLocator locator) => locator.NpcGachaLogic.MarkCurrentFeaturedGachaPackOfferSeen();
}

public struct ZoneNpcGachaMarkPacksAsSeenAction : ISinglePlayerAction
{
    public DateTime ExecutionTime { get; set; }
    public ZoneRandomState RngStateBefore { get; set; }
    public ZoneRandomState RngStateAfter { get; set; }

    public readonly MainFeature FeatureMainType => MainFeature.NpcFriendship;
    public readonly string FeatureSubType => "mark_packs_as_seen";

    public readonly void ExecuteOn(IZoneLocator locator) => locator.NpcGachaLogic.MarkPacksAsSeen();
}

/// <summary>
/// Carries only the character; the level to reach and its cost are left to the logic and can't be
/// set by the caller.
/// </summary>
public struct ZoneNpcGachaLevelUpAction : ISinglePlayerAction
{
    public required Key NpcTypeKey;

    public DateTime ExecutionTime { get; set; }
    public ZoneRandomState RngStateBefore { get; set; }
    public ZoneRandomState RngStateAfter { get; set; }

    public readonly MainFeature FeatureMainType => MainFeature.NpcFriendship;
    public readonly string FeatureSubType => "levelup";

    public readonly void ExecuteOn(IZoneLocator locator) => locator.NpcGachaNpcLogic.LevelUpNpc(NpcTypeKey);
}

/// <summary>
/// Needs three values because a character can hold assignments for different kinds of boost: who,
/// which kind, and for what target.
/// </summary>
public struct ZoneNpcGachaAssignNpcBoostAction : ISinglePlayerAction
{
    public required Key NpcType;
    public required ZoneArchetype BoostArchetype;
    public required Key TargetType;

    public DateTime ExecutionTime { get; set; }
    public ZoneRandomState RngStateBefore { get; set; }
    public ZoneRandomState RngStateAfter { get; set; }

    public readonly MainFeature FeatureMainType => MainFeature.NpcFriendship;
    public readonly string FeatureSubType => "assign_npc_boost";

    public readonly void ExecuteOn(IZoneLocator locator) => locator.NpcGachaBoostLogic.AssignNpc(NpcType, BoostArchetype, TargetType);
}
