/*
 * Looks up the chest at the marker it was opened for and offers to open it with a key or with
 * diamonds; both ways end in OpenChest. That method publishes the action, asks the service whether
 * the chest is gone, and only then plays the opening and schedules the reward popup. Claiming
 * spawns the flying resources and closes the view. SetInitialData has to supply the chest before
 * the buttons and rewards can be worked out, and storage changes refresh the buttons later.
 */
namespace Pallmere.Game.World;

/// <summary>Shows a chest that has appeared at home, its possible contents, and how to open it with a key or diamonds.</summary>
public sealed class ChestEncounterView : GameUiView
{
    public UiViewType CashShopViewType = null!;
    public AudioContainer? OpenSound;

    /// <summary>The seconds between opening the chest and showing the rewards.</summary>
    public float RewardDisplayDelay = 1;

    public float ChestOpenAnimationSpeed = 1.5f;

    [Install] public IInfoService InfoService = null!;
    [Install] public IChestEncounterService ChestEncounterService = null!;
    [Install] public IShopServiceWrapper ShopServiceWrapper = null!;
    [Install] public IRewardViewFactoryService RewardViewFactory = null!;
    [Install] public IItemDeductionService ItemDeductionService = null!;

    [UiRef] public Label ChestName = null!;
    [UiRef] public ZoneType3dUI Chest3dObject = null!;
    [UiRef] public SceneObject MainUiGroup = null!;
    [UiRef] public UiPooledItemsHandler RewardsContainer = null!;
    [UiRef] public RequiredKeysView RequiredKeys = null!;
    [UiRef] public Button OpenWithKeyButton = null!;
    [UiRef] public SceneObject MissingKeysGroup = null!;
    [UiRef] public PremiumButtonView OpenWithHardCurrencyButtonView = null!;
    [UiRef] public Button SeeOffersButton = null!;
    [UiRef] public Button CloseButton = null!;
    [UiRef] public SceneObject RewardPopupGroup = null!;
    [UiRef] public UiPooledItemsHandler RewardPopupItemViews = null!;
    [UiRef] public Button ClaimButton = null!;

    /// <summary>
    /// Kept so that OpenChest can ask the service about the same marker again after its action.
    /// </summary>
    private EntityId _spawnPointId;
    /// <summary>
    /// Kept for the popup, which reads rarity and reward group from it when the service no longer
    /// returns the chest.
    /// </summary>
    private SpawnedChest _spawnedChest = null!;

    private IZoneChestEncounterInfo Chests => InfoService.Player.ChestEncounterInfo;

    private IReadOnlyList<ZoneIntData> Rewards => Chests.GetChestRewards(_spawnedChest.Rarity, _spawnedChest.RewardGroup);

    public override void SetInitialData(IUiData? data)
    {
        // The data must be an EntityViewData with the marker's id, which is what a click on the
        // chest's bubble sends.
        _spawnPointId = ((EntityViewData)data!).EntityId;
        if (ChestEncounterService.GetSpawnedChestBySpawnPointEntityId(_spawnPointId) is not { } chest)
        {
            // The player has opened the chest, visited the shop and come back.
            CloseView();
            return;
        }

        _spawnedChest = chest;
        var type = Chests.GetChestZoneTypeByRarity(_spawnedChest.Rarity);
        ChestName.Text = UiLoca.NameOf(type);
        Chest3dObject.SetZoneTypeAndCategory(type, AssetCategory.Ui3dPrefab);
        ShowOpened(false);
        RewardsContainer.Show(Rewards, static (RewardImageWithTooltip icon, ZoneIntData reward) =>
        {
            icon.SetZoneType(reward.ZoneType);
            icon.SetCustomText(Translate("ui.lockableTreasure.fixedReward", $"{reward.Value}"));
        });
        UpdateButtons();
    }

    protected override void OnLoaded()
    {
        OpenWithKeyButton.Clicked.Add(() => OpenChest(openWithKey: true));
        OpenWithHardCurrencyButtonView.PremiumButton.Clicked.Add(OpenChestWithHardCurrencyClicked);
        SeeOffersButton.Clicked.Add(SeeOffersClicked);
        CloseButton.Clicked.Add(CloseView);
        ClaimButton.Clicked.Add(ClaimRewardsClicked);
    }

    /// <summary>
    /// Keys or diamonds can change while the view is showing, for instance through a purchase, and
    /// the key button depends on them.
    /// </summary>
    protected override void OnOpenedView() => MessageHub.Subscribe<ZoneStorageChangedEvent>(_ => UpdateButtons(), this);

    /// <summary>
    /// Stops the sequence that OpenChest ties to this view, so that the popup isn't filled after
    /// closing.
    /// </summary>
    protected override void OnClosingView() => Tween.KillAll(this);

    /// <summary>
    /// Opening hides the close button along with the main group, which leaves the claim button to
    /// finish with. The popup stays hidden in both cases, because ShowRewardPopup reveals it after
    /// the delay.
    /// </summary>
    private void ShowOpened(bool isOpened)
    {
        MainUiGroup.ActiveSelf = CloseButton.SceneObject.ActiveSelf = !isOpened;
        RewardPopupGroup.ActiveSelf = false;
        Chest3dObject.Animator?.SetBool("IsOpened", isOpened);
        Chest3dObject.Animator?.Speed = ChestOpenAnimationSpeed;
    }

    private void UpdateButtons()
    {
        var hasKey = Chests.HasKeyToOpenChest(_spawnedChest.Rarity);
        RequiredKeys.Show([Chests.GetChestKeyRequirement(_spawnedChest.Rarity)]);
        OpenWithKeyButton.SceneObject.ActiveSelf = hasKey;
        MissingKeysGroup.ActiveSelf = !hasKey;
        SeeOffersButton.SceneObject.ActiveSelf = ShopServiceWrapper.IsActive;
        // The price is stored in the button's view, and both the deduction and HasEnoughDiamonds
        // read it back from there.
        OpenWithHardCurrencyButtonView.PremiumPrice = Chests.GetChestHardCurrencyRequirement(_spawnedChest.Rarity);
    }

    /// <summary>
    /// The chest is opened only from the execute callback. With a price of 50 and 20 diamonds
    /// owned, aborting leads to the shop if it is active; with 80 owned, aborting leaves this view
    /// as it is.
    /// </summary>
    private void OpenChestWithHardCurrencyClicked() => ItemDeductionService.Deduct(new()
    {
        Costs = [new ZoneIntData(Key.HardCurrency, OpenWithHardCurrencyButtonView.PremiumPrice)],
        OnPlayerExecuteDeductionAction = _ => OpenChest(openWithKey: false),
        PremiumButton = OpenWithHardCurrencyButtonView,
        SkipDeductionFeedback = true,
        OnPlayerAbortDeductionAction = () =>
        {
            // Otherwise the player has only declined the price.
            if (ShopServiceWrapper.IsActive && !HasEnoughDiamonds())
                OpenShop(new CashShopData(OfferType.Premium));
        },
    });

    private bool HasEnoughDiamonds() => InfoService.Player.Items.CanDeduct(
        new ZoneIntData(Key.HardCurrency, OpenWithHardCurrencyButtonView.PremiumPrice), useHardCurrency: false).HasEnough;

    private void SeeOffersClicked()
    {
        // The configured offer containing keys is passed along, so that the shop can focus on it.
        var offer = ShopServiceWrapper.ShopModel.GetShopOfferByOfferId(
            InfoService.GameDesign.ZoneChestEncounterConfig.ShopOfferIdContainingKeys);
        OpenShop(new CashShopData(OfferType.None, ShopOfferToFocus: offer));
    }

    private void OpenShop(CashShopData data)
    {
        // This view closes first, and the command is deferred so that the shop isn't opened from
        // within this call.
        CloseView();
        MessageHub.PublishDeferred(new UiHudStateEvents.OpenUiCommand(CashShopViewType, data));
    }

    private void OpenChest(bool openWithKey)
    {
        MessageHub.Publish(new ZoneChestEncounterOpenChestAction { SpawnPointIndex = _spawnedChest.SpawnPoint, OpenWithKey = openWithKey });
        // This relies on the action being handled during Publish. A chest that is still at the
        // marker was not opened, so the view stays unchanged and the player can try again.
        var wasRefused = ChestEncounterService.GetSpawnedChestBySpawnPointEntityId(_spawnPointId) != null;
        if (wasRefused)
            return;
        ShowOpened(true);
        AudioService.PlayAudio(OpenSound, 0, AudioChannel.Effects);
        new Sequence().Wait(RewardDisplayDelay).Call(ShowRewardPopup).For(this).Play();
    }

    private void ShowRewardPopup()
    {
        RewardPopupGroup.ActiveSelf = true;
        RewardPopupItemViews.Show(Rewards, (LayoutItem slot, ZoneIntData reward) =>
        {
            // Slots are pooled and may still hold the item view of an earlier showing, which would
            // otherwise remain beside the new one.
            RemoveChildren(slot.Transform);
            RewardViewFactory.ProduceItemView(reward, slot.SceneObject, default, rewardAlreadyApplied: true).Show(true);
        });
    }

    private void ClaimRewardsClicked()
    {
        // No action is published here, since OpenChest has already sent it. The flight starts from
        // the button's rectangle, so it is spawned before the view closes.
        FlyingResourceUtilities.Spawn(Rewards, ClaimButton.Rectangle, MessageHub);
        CloseView();
    }
}
