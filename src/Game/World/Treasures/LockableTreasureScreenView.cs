/*
 * Shows a locked treasure, takes its keys and asks the server to open it. SetInitialData stores
 * the treasure, from which the keys, the loot and the button's state are then read. A click goes
 * to ItemDeductionService, whose callback announces the opening, sends the request and closes the
 * view without waiting for the answer. A failure is therefore published as an event.
 */
namespace Pallmere.Game.World;

/// <summary>
/// Published just before the request is sent, so it doesn't prove that the treasure opened. A
/// LockableTreasureOpenFailedEvent for the same object can follow.
/// </summary>
public sealed record LockableTreasureOpenRequestedEvent(EntityId WorldObjectId) : IMessage;

/// <summary>Published when the keys weren't taken. The player can try again.</summary>
public sealed record LockableTreasureOpenFailedEvent(EntityId WorldObjectId) : IMessage;

/// <summary>Shows the possible contents of a locked treasure and the keys that it needs.</summary>
public sealed class LockableTreasureScreenView : GameUiView
{
    [Install] public IInfoService InfoService = null!;
    [Install] public IItemDeductionService ItemDeductionService = null!;

    [UiRef] public LocalizedMeshText TreasureName = null!;
    [UiRef] public ZoneType3dUI Treasure3dObject = null!;
    [UiRef] public Button OpenButton = null!;
    [UiRef] public SceneObject OpenButtonHighlight = null!;
    [UiRef] public RequiredKeysView RequiredKeys = null!;
    [UiRef] public Label FixedRewardHeading = null!;
    [UiRef] public Label RandomRewardHeading = null!;
    [UiRef] public UiPooledItemsHandler FixedRewardsContainer = null!;
    [UiRef] public UiPooledItemsHandler RandomRewardsContainer = null!;

    private EntityId _treasure;

    /// <summary>
    /// Read again at each use, so the keys shown, checked and paid follow the current state.
    /// </summary>
    private List<ZoneIntData> Keys => InfoService.Stage.LockableTreasure.GetRequiredKeys(_treasure);

    /// <summary>
    /// The data must be an EntityViewData, and null throws. The treasure is stored first because
    /// UpdateOpenButton reads it.
    /// </summary>
    public override void SetInitialData(IUiData? data)
    {
        _treasure = ((EntityViewData)data!).EntityId;
        var type = InfoService.Stage.ZoneType.Get(_treasure);
        TreasureName.Key = UiLoca.LocaName(type);
        SetRewards(type);
        Treasure3dObject.SetZoneTypeAndCategory(type, AssetCategory.WorldObjectPrefab);
        UpdateOpenButton();
    }

    protected override void OnLoaded() => OpenButton.Clicked.Add(OpenTreasure);

    /// <summary>
    /// Keys can be gained or spent while the view is open, which changes what the button allows.
    /// </summary>
    protected override void OnOpenedView() => MessageHub.Subscribe<ZoneStorageChangedEvent>(_ => UpdateOpenButton(), this);

    private static void Fill(UiPooledItemsHandler container, Label heading, Dictionary<Key, LootRange> loot)
    {
        // Without loot, the heading disappears together with its container.
        heading.SceneObject.ActiveSelf = container.SceneObject.ActiveSelf = loot.Count > 0;
        // Clears the icons of an earlier fill, which would otherwise stay beside the new ones.
        container.DespawnAll();
        foreach (var (type, range) in loot)
        {
            var icon = container.Spawn<RewardImageWithTooltip>();
            icon.SetZoneType(type);
            icon.SetCustomText(TextUtils.GetLootText(range));
        }
    }

    /// <summary>
    /// Fixed loot keeps its range, while a random reward of 2 to 5 is passed on as 5 to 5.
    /// </summary>
    private void SetRewards(Key type)
    {
        var loot = InfoService.Stage.RandomLoot;
        var random = loot.GetRandomLootPreview(type);
        Fill(FixedRewardsContainer, FixedRewardHeading, loot.GetFixedLootPreview(type));
        // The heading says how many of them are in the chest, so each shows what it is worth if it is one of them.
        Fill(RandomRewardsContainer, RandomRewardHeading, random.ToDictionary(
            static reward => reward.Key, static reward => reward.Value with { MinAmount = reward.Value.MaxAmount }));
        // Without random rewards, Fill has already hidden the heading, so it needs no text.
        if (random.Count > 0)
        {
            RandomRewardHeading.Text =
                Loca.GetText("ui.lockableTreasure.randomHeading", TextUtils.GetLootText(loot.GetMaxPossibleRandomDropAmount(type)));
        }
    }

    private void UpdateOpenButton()
    {
        RequiredKeys.Show(Keys);
        OpenButtonHighlight.ActiveSelf = InfoService.Stage.LockableTreasure.IsUnlockable(_treasure);
        // The button can be usable without its highlight, when the treasure isn't unlockable but
        // the deduction service still accepts the keys as a price.
        OpenButton.Interactable = OpenButtonHighlight.ActiveSelf || ItemDeductionService.IsPayButtonInteractable(Keys);
    }

    private void OpenTreasure() => ItemDeductionService.Deduct(new()
    {
        Costs = Keys,
        OnPlayerExecuteDeductionAction = CompleteOpenTreasureCallback,
        SkipDeductionFeedback = true,
        OnPlayerMissingBuildingAction = CloseView,
    });

    private void CompleteOpenTreasureCallback(bool forHardCurrency)
    {
        // The failure callback can run after the view has closed, so it captures this copy instead
        // of a field that SetInitialData may have overwritten.
        var treasure = _treasure;
        MessageHub.Publish(new LockableTreasureOpenRequestedEvent(treasure));
        InfoService.Server.RandomTreasureModel.RequestOpenTreasure(
            treasure, forHardCurrency, null, _ => MessageHub.Publish(new LockableTreasureOpenFailedEvent(treasure)));
        CloseView();
    }
}
