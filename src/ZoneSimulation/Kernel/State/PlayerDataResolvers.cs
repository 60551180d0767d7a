/*
 * Splits the state of one player into narrow contracts, so that logic can depend on a few fields
 * instead of the whole save. ZoneCharacterDataResolver implements all of them over a single
 * ZonePlayerState, so code that holds different interfaces still reads and writes the same data. A
 * list without a setter can be edited in place but not replaced, while a property with a setter
 * takes a whole new value. A member added here must also be added to that class, or it no longer
 * compiles.
 */
namespace Modules.ZoneSimulation.State;

// Interfaces that give each feature access to only its own part of the player's state.

[JsonRecord]
public interface IPlayerDataResolver
{
    uint IdSequence { get; set; }
    DateTime CreationTime { get; }
}

[JsonRecord]
public interface ILevelDataResolver
{
    /// <summary>
    /// Entries are told apart by their ZoneType. The one for Key.PlayerCharacter holds the player's
    /// level, from which SaveRepair.RenewOrders picks the matching orders.
    /// </summary>
    List<ZoneLevelState> LevelData { get; }
    List<int> UnconfirmedLevelUps { get; }
}

[JsonRecord]
public interface IFriendshipLevelDataResolver
{
    List<ZoneFriendshipLevelUpState> UnconfirmedFriendshipLevelUps { get; }
}

[JsonRecord]
public interface IStageDataResolver
{
    /// <summary>
    /// Has to name a stage that the save contains. SaveRepair sends the player to the home stage
    /// when GetStage finds none for this id.
    /// </summary>
    EntityId CurrentStage { get; set; }
    EntityId MaxProgressionStage { get; set; }
}

[JsonRecord]
public interface ICinematicDataResolver
{
    List<ZoneCinematicState> NewCinematics { get; }
}

[JsonRecord]
public interface IRestrictionDataResolver
{
    List<ZoneRestrictionState> RestrictionData { get; }
}

[JsonRecord]
public interface IPurchaseHistoryResolver
{
    List<ZonePurchaseHistoryState> PurchaseHistory { get; }
}

[JsonRecord]
public interface ICurrencyDataResolver
{
    int SoftCurrency { get; set; }
    int HardCurrency { get; set; }
    /// <summary>
    /// Has no setter, so holders of this interface can change both balances but not this flag.
    /// </summary>
    bool PremiumDisabled { get; }
}

[JsonRecord]
public interface IEnergyDataResolver
{
    ZoneEnergyState EnergyState { get; set; }
}

[JsonRecord]
public interface IOrderBoardDataResolver
{
    int GeneratedOrdersLevelBucketIndex { get; set; }
}

[JsonRecord]
public interface IOrderDataResolver
{
    int CurrentNpcIndexForOrder { get; set; }
}

[JsonRecord]
public interface IChestEventDataResolver
{
    ZoneChestEventState ActiveChestEvent { get; set; }
}

[JsonRecord]
public interface ITimedStageEventDataResolver
{
    ZoneTimedStageEventState ActiveTimedStageEvent { get; set; }
}

[JsonRecord]
public interface IGoldenPassEventDataResolver
{
    ZoneGoldenPassEventState ActiveGoldenPassEvent { get; set; }
}

[JsonRecord]
public interface IMazeEventDataResolver
{
    ZoneMazeEventState ActiveMazeEvent { get; set; }
}

[JsonRecord]
public interface ITileEventDataResolver
{
    ZoneTileEventState ActiveTileEvent { get; set; }
}

[JsonRecord]
public interface IMultiStageEventDataResolver
{
    ZoneMultiStageEventState ActiveMultiStageEvent { get; set; }
}

[JsonRecord]
public interface IPiggyBankDataResolver
{
    /// <summary>
    /// The three banks share one type, so the compiler can't notice when the state of one is
    /// assigned to another.
    /// </summary>
    ZonePiggyBankState PiggyBankState { get; set; }
    ZonePiggyBankState RiftEnergyPiggyBankState { get; set; }
    ZonePiggyBankState DiamondPiggyBankState { get; set; }
}

[JsonRecord]
public interface IEndlessSaleDataResolver
{
    List<ZoneEndlessSaleState> EndlessSaleStates { get; set; }
}

[JsonRecord]
public interface ILoginRewardCalendarDataResolver
{
    ZoneLoginRewardCalendarState LoginRewardCalendar { get; set; }
}

[JsonRecord]
public interface ILoginRewardMilestonesDataResolver
{
    ZoneLoginRewardMilestonesState LoginRewardMilestones { get; set; }
}

[JsonRecord]
public interface ICrmRewardDataResolver
{
    ZoneCrmRewardState Rewards { get; set; }
}

[JsonRecord]
public interface IBoatDataResolver
{
    /// <summary>
    /// The crates are kept outside this record, in a list that matches the boat's requests by
    /// position, so replacing the requests alone would leave crates that belong to other goods.
    /// </summary>
    ZoneBoatState BoatState { get; set; }
}

[JsonRecord]
public interface IZoneCharacterDataResolver
{
    string Id { get; }
    EntityId PlayerCharacterEntity { get; }
    bool IsFemale { get; }
    ZonePlayerCustomizationState Customization { get; set; }
    string Name { get; set; }
    string Language { get; set; }
    bool HasUnseenSupportToolMessage { get; set; }
}

[JsonRecord]
public interface IZoneFriendshipDataResolver
{
    Key AdventureBuddy { get; set; }
    /// <summary>
    /// Assigning AdventureBuddy changes only the buddy's type; this id stays the same.
    /// </summary>
    EntityId AdventureBuddyEntity { get; }
    ZoneDailyLimitState FriendshipOrderLimit { get; set; }
}

[JsonRecord]
public interface IZoneNpcGachaDataResolver
{
    ZonePlayerNpcGachaState NpcGachaState { get; set; }
}

[JsonRecord]
public interface IGlobalVideoAdDataResolver
{
    ZoneGlobalVideoAdState GlobalVideoAdState { get; set; }
}

[JsonRecord]
public interface IAffrontReportDecisionDataResolver
{
    AffrontReportDecisionMessageState ReportDecisionMessageState { get; set; }
}

[JsonRecord]
public interface IFriendReferralDataResolver
{
    ZoneFriendReferralState FriendReferralState { get; set; }
}

[JsonRecord]
public interface IMarketChallengeDataResolver
{
    ZoneMarketChallengeState MarketChallengeState { get; set; }
}

[JsonRecord]
public interface IForcedEventEndRewardDataResolver
{
    ZoneForcedEventEndRewardState ForcedEventEndRewardState { get; set; }
}

[JsonRecord]
public interface ICompensationDataResolver
{
    List<ZoneCompensationState> CompensationState { get; set; }
}

[JsonRecord]
public interface IChestEncounterDataResolver
{
    ZoneChestEncounterState ChestEncounterState { get; set; }
}

[JsonRecord]
public interface IRiftsDataResolver
{
    /// <summary>
    /// SaveRepair sets ActiveRiftSlot to EntityId.Invalid when it closes a rift, but keeps the id
    /// of the start group, because the record of the season's points still refers to it.
    /// </summary>
    ZoneRiftsState RiftsState { get; set; }
}

[JsonRecord]
public interface IEventMerchantCategoryOfferDataResolver
{
    ZoneEventMerchantOfferEventState EventMerchantCategoryOfferEventState { get; set; }
}

[JsonRecord]
public interface IEventMerchantSpotlightOfferDataResolver
{
    /// <summary>
    /// Has the same type as the category offer. The different property names let one class
    /// implement both interfaces and still keep two separate states.
    /// </summary>
    ZoneEventMerchantOfferEventState EventMerchantSpotlightOfferEventState { get; set; }
}

[JsonRecord]
public interface IZoneDailyChallengeDataResolver
{
    ZoneDailyChallengeState ZoneDailyChallengeState { get; set; }
}

[JsonRecord]
public interface IMergeTwoShopStateDataResolver
{
    List<ZoneMergeTwoShopState> MergeTwoShopStates { get; set; }
}

[JsonRecord]
public interface IMergeTwoBoardItemBubbleShopStateDataResolver
{
    /// <summary>
    /// A single record of the type that MergeTwoShopStates keeps in a list, so a search through
    /// that list doesn't find this shop.
    /// </summary>
    ZoneMergeTwoShopState MergeTwoBoardItemBubbleShopState { get; set; }
}
