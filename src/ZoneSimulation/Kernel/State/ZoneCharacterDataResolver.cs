/*
 * Forwards each property to a field of the one ZonePlayerState passed to the constructor and keeps
 * no data of its own, so a change is visible at once to whoever else reads that state. Setters
 * store what they get without checking it or adjusting related fields; keeping those consistent is
 * up to the caller. Lists and energy records that are still null are created and stored by the
 * first read, so even a getter can change the save. Other records are handed out just as they are
 * stored.
 */
namespace Modules.ZoneSimulation.State;

/// <summary>
/// Gives each feature access to its single fields of the player's state through an interface. Records are returned as copies, so a change
/// only counts once it is assigned back.
/// </summary>
public sealed class ZoneCharacterDataResolver(ZonePlayerState player)
    : IPlayerDataResolver,
        ILevelDataResolver,
        IFriendshipLevelDataResolver,
        IStageDataResolver,
        ICinematicDataResolver,
        IRestrictionDataResolver,
        IPurchaseHistoryResolver,
        ICurrencyDataResolver,
        IEnergyDataResolver,
        IOrderBoardDataResolver,
        IOrderDataResolver,
        IChestEventDataResolver,
        ITimedStageEventDataResolver,
        IGoldenPassEventDataResolver,
        IMazeEventDataResolver,
        ITileEventDataResolver,
        IMultiStageEventDataResolver,
        IPiggyBankDataResolver,
        IEndlessSaleDataResolver,
        ILoginRewardCalendarDataResolver,
        ILoginRewardMilestonesDataResolver,
        ICrmRewardDataResolver,
        IBoatDataResolver,
        IZoneCharacterDataResolver,
        IZoneFriendshipDataResolver,
        IZoneNpcGachaDataResolver,
        IGlobalVideoAdDataResolver,
        IAffrontReportDecisionDataResolver,
        IFriendReferralDataResolver,
        IMarketChallengeDataResolver,
        IForcedEventEndRewardDataResolver,
        ICompensationDataResolver,
        IChestEncounterDataResolver,
        IRiftsDataResolver,
        IEventMerchantCategoryOfferDataResolver,
        IEventMerchantSpotlightOfferDataResolver,
        IZoneDailyChallengeDataResolver,
        IMergeTwoShopStateDataResolver,
        IMergeTwoBoardItemBubbleShopStateDataResolver
{
    /// <summary>
    /// Reading doesn't advance the number: two reads with no assignment between them return the
    /// same value, so whoever uses one has to write the next one back.
    /// </summary>
    public uint IdSequence { get => player.IdSequence; set => player.IdSequence = value; }
    public DateTime CreationTime => player.CreationTime;
    /// <summary>
    /// The operator ??= stores the new list in the player's state before returning it. With ??
    /// alone, an entry added to the result would go into a temporary list and be lost. The other
    /// lists in this class follow the same pattern.
    /// </summary>
    public List<ZoneLevelState> LevelData => player.LevelData ??= [];
    public List<int> UnconfirmedLevelUps => player.UnconfirmedLevelUps ??= [];
    public List<ZoneFriendshipLevelUpState> UnconfirmedFriendshipLevelUps => player.UnconfirmedFriendshipLevelUps ??= [];
    /// <summary>
    /// Accepts an id without looking for its stage, because this class sees only the player and not
    /// the container with the stages.
    /// </summary>
    public EntityId CurrentStage { get => player.CurrentStage; set => player.CurrentStage = value; }
    public EntityId MaxProgressionStage { get => player.MaxProgressionStage; set => player.MaxProgressionStage = value; }
    public List<ZoneCinematicState> NewCinematics => player.NewCinematics ??= [];
    public List<ZoneRestrictionState> RestrictionData => player.RestrictionData ??= [];
    public List<ZonePurchaseHistoryState> PurchaseHistory => player.PurchaseHistory ??= [];
    /// <summary>
    /// Compound assignments work on the balances, because they call the getter and then the setter:
    /// with 100 stored, subtracting 30 writes back 70. No lower or upper limit is applied here, so
    /// the caller has to check the price first.
    /// </summary>
    public int SoftCurrency { get => player.SoftCurrency; set => player.SoftCurrency = value; }
    public int HardCurrency { get => player.HardCurrency; set => player.HardCurrency = value; }
    public bool PremiumDisabled => player.PremiumDisabled;
    /// <summary>
    /// Unlike the records that are copied, ZoneEnergyState is a reference type:
    /// SaveRepair.StartEnergies sets its time through a loop variable. A change to the returned
    /// object therefore reaches the save without being assigned back.
    /// </summary>
    public ZoneEnergyState EnergyState { get => player.EnergyData ??= new(); set => player.EnergyData = value; }
    public int GeneratedOrdersLevelBucketIndex
    {
        get => player.GeneratedOrdersLevelBucketIndex;
        set => player.GeneratedOrdersLevelBucketIndex = value;
    }
    public int CurrentNpcIndexForOrder { get => player.CurrentNpcIndexForOrder; set => player.CurrentNpcIndexForOrder = value; }
    /// <summary>
    /// To change an event, read the record into a variable, edit that, and assign it back. There is
    /// no ??= here, so the caller gets exactly what is stored, even if no event has been set yet.
    /// </summary>
    public ZoneChestEventState ActiveChestEvent { get => player.ChestEventState; set => player.ChestEventState = value; }
    public ZoneTimedStageEventState ActiveTimedStageEvent
    {
        get => player.TimedStageEventState;
        set => player.TimedStageEventState = value;
    }
    public ZoneGoldenPassEventState ActiveGoldenPassEvent
    {
        get => player.GoldenPassEventState;
        set => player.GoldenPassEventState = value;
    }
    public ZoneMazeEventState ActiveMazeEvent { get => player.MazeEventState; set => player.MazeEventState = value; }
    public ZoneTileEventState ActiveTileEvent { get => player.TileEventState; set => player.TileEventState = value; }
    public ZoneMultiStageEventState ActiveMultiStageEvent
    {
        get => player.MultiStageEventState;
        set => player.MultiStageEventState = value;
    }
    /// <summary>
    /// The names differ from those of the fields: this one is the general bank, and the next two
    /// are for rift energy and diamonds. As all three have the same type, a mix-up in the
    /// forwarding would compile and quietly move one bank's progress to another.
    /// </summary>
    public ZonePiggyBankState PiggyBankState { get => player.ZonePiggyBankState; set => player.ZonePiggyBankState = value; }
    public ZonePiggyBankState RiftEnergyPiggyBankState
    {
        get => player.ZoneRiftEnergyPiggyBankState;
        set => player.ZoneRiftEnergyPiggyBankState = value;
    }
    public ZonePiggyBankState DiamondPiggyBankState
    {
        get => player.ZoneDiamondPiggyBankState;
        set => player.ZoneDiamondPiggyBankState = value;
    }
    /// <summary>
    /// The setter replaces the whole list, so a list that was read earlier is no longer part of the
    /// save afterwards. If null is assigned, the next read stores an empty list instead.
    /// </summary>
    public List<ZoneEndlessSaleState> EndlessSaleStates
    {
        get => player.ZoneEndlessSaleStates ??= [];
        set => player.ZoneEndlessSaleStates = value;
    }
    /// <summary>
    /// A claimed day is stored as a number that counts by position in the active config. The config
    /// and the claimed days therefore have to be replaced together; SaveRepair then keeps only the
    /// time of the last claim.
    /// </summary>
    public ZoneLoginRewardCalendarState LoginRewardCalendar
    {
        get => player.loginRewardCalendar;
        set => player.loginRewardCalendar = value;
    }
    public ZoneLoginRewardMilestonesState LoginRewardMilestones
    {
        get => player.loginRewardMilestones;
        set => player.loginRewardMilestones = value;
    }
    public ZoneCrmRewardState Rewards { get => player.CrmRewards; set => player.CrmRewards = value; }
    /// <summary>
    /// Assigning a new state doesn't touch player.BoatCrates, whose entries match the boat's
    /// requests by position. SaveRepair clears the crates whenever it resets the requests.
    /// </summary>
    public ZoneBoatState BoatState { get => player.BoatData; set => player.BoatData = value; }
    public string Id => player.Id;
    public EntityId PlayerCharacterEntity => player.PlayerCharacterEntity;
    /// <summary>
    /// Read from the customization record and not stored separately, so it changes only when
    /// Customization is assigned.
    /// </summary>
    public bool IsFemale => player.Customization.IsFemale;
    public ZonePlayerCustomizationState Customization { get => player.Customization; set => player.Customization = value; }
    public string Name { get => player.Name; set => player.Name = value; }
    public string Language { get => player.Language; set => player.Language = value; }
    public bool HasUnseenSupportToolMessage
    {
        get => player.HasUnseenSupportToolMessage;
        set => player.HasUnseenSupportToolMessage = value;
    }
    /// <summary>
    /// Only the type is replaced. AdventureBuddyEntity keeps its id, so records that refer to the
    /// buddy by entity remain valid after a switch.
    /// </summary>
    public Key AdventureBuddy { get => player.AdventureBuddy; set => player.AdventureBuddy = value; }
    public EntityId AdventureBuddyEntity => player.AdventureBuddyEntity;
    public ZoneDailyLimitState FriendshipOrderLimit { get => player.FriendshipOrderLimit; set => player.FriendshipOrderLimit = value; }
    public ZonePlayerNpcGachaState NpcGachaState { get => player.NpcGachaState; set => player.NpcGachaState = value; }
    public ZoneGlobalVideoAdState GlobalVideoAdState { get => player.GlobalVideoAdState; set => player.GlobalVideoAdState = value; }
    public AffrontReportDecisionMessageState ReportDecisionMessageState
    {
        get => player.ReportDecisionMessageState;
        set => player.ReportDecisionMessageState = value;
    }
    public ZoneFriendReferralState FriendReferralState { get => player.FriendReferralState; set => player.FriendReferralState = value; }
    public ZoneMarketChallengeState MarketChallengeState { get => player.MarketChallengeState; set => player.MarketChallengeState = value; }
    public ZoneForcedEventEndRewardState ForcedEventEndRewardState
    {
        get => player.forcedEventEndRewardState;
        set => player.forcedEventEndRewardState = value;
    }
    public List<ZoneCompensationState> CompensationState { get => player.Compensations ??= []; set => player.Compensations = value; }
    public ZoneChestEncounterState ChestEncounterState { get => player.ChestEncounterState; set => player.ChestEncounterState = value; }
    /// <summary>
    /// SaveRepair treats ActiveRiftSlot as the link between the running rift and its entry in
    /// AvailableRifts, so both have to be changed in the same assigned record.
    /// </summary>
    public ZoneRiftsState RiftsState { get => player.RiftsState; set => player.RiftsState = value; }
    /// <summary>
    /// This and the spotlight offer use the same type but separate fields, so progress in one never
    /// counts for the other.
    /// </summary>
    public ZoneEventMerchantOfferEventState EventMerchantCategoryOfferEventState
    {
        get => player.EventMerchantCategoryOfferEventState;
        set => player.EventMerchantCategoryOfferEventState = value;
    }
    public ZoneEventMerchantOfferEventState EventMerchantSpotlightOfferEventState
    {
        get => player.EventMerchantSpotlightOfferEventState;
        set => player.EventMerchantSpotlightOfferEventState = value;
    }
    public ZoneDailyChallengeState ZoneDailyChallengeState
    {
        get => player.ZoneDailyChallengeState;
        set => player.ZoneDailyChallengeState = value;
    }
    public List<ZoneMergeTwoShopState> MergeTwoShopStates
    {
        get => player.MergeTwoShopStates ??= [];
        set => player.MergeTwoShopStates = value;
    }
    /// <summary>
    /// Stored in its own field and returned without a fallback, whereas MergeTwoShopStates creates
    /// its list when it is missing.
    /// </summary>
    public ZoneMergeTwoShopState MergeTwoBoardItemBubbleShopState
    {
        get => player.MergeTwoBoardItemBubbleShopState;
        set => player.MergeTwoBoardItemBubbleShopState = value;
    }

    // These properties belong to no interface.
    public ZoneFriendshipLevelUpState UnconfirmedNpcGachaNpcLevelUpState
    {
        // Holds one level-up, while UnconfirmedFriendshipLevelUps collects several of the same
        // type. A second assignment overwrites the first.
        get => player.UnconfirmedNpcGachaNpcLevelUpState;
        set => player.UnconfirmedNpcGachaNpcLevelUpState = value;
    }
    public List<ZonePityCounterState> PityStates { get => player.GachaPityStates ??= []; set => player.GachaPityStates = value; }
    /// <summary>
    /// Shards and stored goods have the same entry type but separate lists. Neither they nor the
    /// building inventory and video ads have a setter, so they are edited in place and references
    /// to them stay valid.
    /// </summary>
    public List<ZoneIntData> Shards => player.GachaShards ??= [];
    public List<ZoneIntData> StorageContent => player.StorageContent ??= [];
    public List<ZoneBuildingInventoryState> BuildingInventory => player.BuildingInventory ??= [];
    public List<ZoneVideoAdState> VideoAds => player.VideoAds ??= [];
    /// <summary>
    /// Rift energy and merge energy are separate from EnergyState, so spending one leaves the
    /// others alone. Like EnergyState, both getters return the stored object itself and create it
    /// if it is missing.
    /// </summary>
    public ZoneEnergyState RiftEnergyState { get => player.RiftEnergyData ??= new(); set => player.RiftEnergyData = value; }
    public ZoneEnergyState MergeTwoEnergyState { get => player.MergeTwoEnergyData ??= new(); set => player.MergeTwoEnergyData = value; }
    public List<ZoneEventState> ActiveEvents { get => player.ActiveEvents ??= []; set => player.ActiveEvents = value; }
    public List<ZoneMergeTwoBoardState> MergeTwoBoardStates
    {
        get => player.MergeTwoBoardStates ??= [];
        set => player.MergeTwoBoardStates = value;
    }
    /// <summary>
    /// Boards, items and producers are independent lists here. Removing an entry from one leaves
    /// the others unchanged, so the caller has to update each list that is affected.
    /// </summary>
    public List<ZoneMergeTwoBoardItemStartState> MergeTwoBoardItemStates
    {
        get => player.MergeTwoBoardItemStates ??= [];
        set => player.MergeTwoBoardItemStates = value;
    }
    public List<ZoneMergeTwoProducerState> MergeTwoBoardProducerStates
    {
        get => player.MergeTwoBoardProducerStates ??= [];
        set => player.MergeTwoBoardProducerStates = value;
    }
    /// <summary>
    /// A collection ends with its last active task, and only then does the next one open. Its
    /// ActiveTasks therefore must not be emptied in passing, which is why SaveRepair refills them
    /// from the design.
    /// </summary>
    public List<ZoneMergeTwoTaskCollectionState> MergeTwoTaskCollectionStates
    {
        get => player.MergeTwoTaskCollectionStates ??= [];
        set => player.MergeTwoTaskCollectionStates = value;
    }
}
