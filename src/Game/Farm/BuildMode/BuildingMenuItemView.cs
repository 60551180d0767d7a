/*
 * Fills one card of the build menu and reports clicks on it. UpdateView stores the type and the
 * callback, sets the parts that don't depend on the state, and then lets ApplyState pick a state.
 * The first rule that applies wins, in the same order as in BuildMenuOrder.RankOf, so a change to
 * one usually concerns the other. The method for the state fills in its texts and ends in
 * ShowLook, which activates one of the five state objects and decides whether the card can be
 * clicked.
 */
namespace Pallmere.Game.Farm;

/// <summary>
/// A card of the build menu. It shows the price or why the building can't be placed. It doesn't check whether the player can pay.
/// </summary>
public sealed class BuildingMenuItemView : Component
{
    private const string NextLevelKey = "ui.buildMenu.nextlevelRequired";
    private const string DiscoverKey = "ui.buildMenu.discoverMainBuilding";

    [Install] public IInfoService InfoService = null!;

    [UiRef(Own = true)] public Button ItemButton = null!;
    [UiRef(Own = true)] public UiDynamicReferenceComponent UiReferenceComponent = null!;
    [UiRef(Own = true)] public TooltipSource TooltipSource = null!;
    [UiRef] public LocalizedMeshText BuildingName = null!;
    [UiRef] public ZoneTypeImage Icon = null!;
    [UiRef] public Label AmountAvailableText = null!;
    [UiRef] public SceneObject NewBadge = null!;
    [UiRef] public UiGuidancePointer GuidanceArrow = null!;

    [UiRef] public SceneObject ActiveState = null!;
    [UiRef] public ZoneTypeImage CurrencyIcon = null!;
    [UiRef] public Label CostText = null!;

    [UiRef] public SceneObject FreeState = null!;
    [UiRef] public Label InventoryAmountText = null!;

    [UiRef] public SceneObject FragmentState = null!;
    [UiRef] public ProgressBarSizeDeltaView FragmentProgressBar = null!;
    [UiRef] public ZoneTypeImage LimitedProductionProducingGoodsImage = null!;
    [UiRef] public SceneObject EnabledFragmentsPlaceButton = null!;
    [UiRef] public Label PlaceableFragmentBuildingsCount = null!;

    [UiRef] public SceneObject LockedState = null!;
    [UiRef] public Label LevelRequiredText = null!;

    [UiRef] public SceneObject MaxState = null!;
    [UiRef] public Label NextUnlockedText = null!;

    /// <summary>
    /// Replaced by each UpdateView, and null before the first one, when clicks do nothing.
    /// </summary>
    private Action<Key>? _onButtonClicked;

    public Key ZoneType { get; private set; }

    private IZoneUnlockDataProvider Unlocks => InfoService.Player.Unlocks;

    /// <summary>
    /// Created on first use, because InfoService isn't set yet while the component is being
    /// constructed.
    /// </summary>
    private BuildMenuOrder Order => field ??= new BuildMenuOrder(InfoService);

    /// <param name="isGuided">Whether the player has asked the way to this building.</param>
    public void UpdateView(Key zoneType, bool isNew, bool isGuided, Action<Key> onButtonClicked)
    {
        ZoneType = zoneType;
        _onButtonClicked = onButtonClicked;
        UiReferenceComponent.Reference = new UiReferenceKey(Key.UIMarketItem, EntityReference.Invalid, zoneType);
        Icon.ZoneType = TooltipSource.ZoneTypeSource = zoneType;
        BuildingName.Key = UiLoca.LocaName(zoneType);
        NewBadge.ActiveSelf = isNew;
        if (isGuided)
            GuidanceArrow.ShowGuidanceArrow();
        else
            GuidanceArrow.HideGuidanceArrow();
        var buildings = InfoService.Stage.Building;
        // A maximum of 0 or less leaves the text empty; otherwise 2 buildings out of 5 give "2/5".
        AmountAvailableText.Text = buildings.GetMaxCount(zoneType) is > 0 and var max ? $"{buildings.GetCurrentCount(zoneType)}/{max}" : "";
        ApplyState();
    }

    /// <summary>
    /// The handler looks up the callback and the type when the click comes, so the card can be
    /// filled again without adding another handler.
    /// </summary>
    protected override void OnCreated() => ItemButton.Clicked.Add(() => _onButtonClicked?.Invoke(ZoneType));

    private static string NameOf(Key type) => Loca.GetText(UiLoca.LocaName(type));

    private void ApplyState()
    {
        if (ZoneKeyLookUp.IsInGroup(ZoneType, ZoneTypeNames.Group.FragmentBuildings))
        {
            ShowFragments();
        }
        else if (InfoService.Stage.BuildMode.GetFreeAmount(ZoneType) is > 0 and var free)
        {
            // Comes before the checks for locks, so a free copy can be placed even if the type is
            // still locked.
            ShowFree(free);
        }
        else if (!Unlocks.IsTypeUnlocked(ZoneType))
        {
            ShowWhyLocked();
        }
        else if (Order.IsUndiscovered(ZoneType))
        {
            ShowLocked(Loca.GetText(DiscoverKey, NameOf(ZoneType)));
        }
        else if (InfoService.Player.Restrictions.IsRestricted(ZoneType))
        {
            // A restricted type gets the maximum look even if it has a next availability level,
            // which is then named. BuildMenuOrder ranks such a type as Locked, not Maxed.
            ShowMaximum(InfoService.Player.Restrictions.GetNextAvailabilityLevel(ZoneType) is { } level
                ? Loca.GetText(NextLevelKey, level)
                : Loca.GetText("General.max"));
        }
        else
        {
            ShowPrice();
        }
    }

    /// <summary>
    /// The look must be one of the five objects in the list, or none of them stays active. A card
    /// at its maximum can't be clicked either, but only the locked look makes the icon grey.
    /// </summary>
    private void ShowLook(SceneObject look, bool canBePlaced)
    {
        foreach (var state in (ReadOnlySpan<SceneObject>)[ActiveState, FreeState, FragmentState, LockedState, MaxState])
            state.ActiveSelf = state == look;
        ItemButton.Interactable = canBePlaced;
        Icon.IsGrey = look == LockedState;
    }

    private void ShowPrice()
    {
        var pricing = InfoService.Stage.Pricing;
        // Only the first cost is shown. A type without pricing gets None and with it an empty
        // text, but can still be clicked.
        var cost = pricing.HasPricingFeature(ZoneType) ? pricing.GetPrice(ZoneType).Costs.FirstOrDefault() : ZoneIntData.None;
        CurrencyIcon.ZoneType = cost.ZoneType;
        CostText.Text = cost == ZoneIntData.None ? "" : $"{cost.Value}";
        ShowLook(ActiveState, canBePlaced: true);
    }

    private void ShowFree(int amount)
    {
        InventoryAmountText.Text = $"{amount}";
        ShowLook(FreeState, canBePlaced: true);
    }

    private void ShowFragments()
    {
        var placeable = 0;
        // Without pricing the bar is hidden and placeable stays 0, so the card can't be clicked.
        FragmentProgressBar.SceneObject.ActiveSelf = InfoService.Stage.Pricing.HasPricingFeature(ZoneType);
        if (FragmentProgressBar.SceneObject.ActiveSelf)
        {
            var needed = InfoService.Player.FragmentInfo.GetRequiredFragmentsForBuilding(ZoneType);
            var held = InfoService.Player.FragmentInfo.GetAmount(needed.ZoneType);
            // Whole division drops the rest: 25 held with 10 needed make 2 placeable buildings.
            // The number needed must not be 0.
            placeable = held / needed.Value;
            FragmentProgressBar.SetItemType(needed.ZoneType);
            FragmentProgressBar.ShowCount(held, needed.Value);
            // A single reward up to level 1 shows its own icon, while several share the
            // MultiProduction icon.
            LimitedProductionProducingGoodsImage.ZoneType =
                InfoService.Stage.LimitedProductionBuildings.GetSummarizedRewardsToLevel(ZoneType, 1) switch
                {
                    [] => Key.None,
                    [var only] => only.ZoneType,
                    _ => Key.MultiProduction,
                };
        }

        EnabledFragmentsPlaceButton.ActiveSelf = placeable > 0;
        PlaceableFragmentBuildingsCount.Text = $"{placeable}";
        ShowLook(FragmentState, canBePlaced: placeable > 0);
    }

    /// <summary>
    /// Shows why the building is locked. If both a level and another building are missing, the level is shown. A branch of another building
    /// looks as if the greatest number had been reached.
    /// </summary>
    private void ShowWhyLocked()
    {
        // Only the first required building is named. The list is read after both checks have
        // passed, since [0] needs at least one entry.
        var required = Unlocks.HasRequiredBuildingUnlockFeature(ZoneType) && Unlocks.IsLockedByRequiredBuilding(ZoneType)
            ? Unlocks.GetUnlockRequiredBuildings(ZoneType)[0]
            : Key.None;
        var mustDiscover = required != Key.None && InfoService.Stage.Building.NeedsToBeDiscovered(required);
        var reason = required == Key.None
            ? ""
            : Loca.GetText(mustDiscover ? DiscoverKey : "ui.buildMenu.buildingRequired", NameOf(required));
        // Also decides about the quest text below, which is shown only for types without a level
        // feature.
        var hasLevel = Unlocks.HasLevelUnlockFeature(ZoneType);
        var lacksLevel = hasLevel && Unlocks.IsLockedByLevel(ZoneType);

        // A branch gets the locked look only while its required building is undiscovered, and that
        // reason wins even if a level is missing too. Otherwise it gets the maximum look, with the
        // level if that is lacking, or else with the reason from above.
        if (Order.IsLocalBranchBuilding(ZoneType) && mustDiscover)
            ShowLocked(reason);
        else if (Order.IsLocalBranchBuilding(ZoneType))
            ShowMaximum(lacksLevel ? Loca.GetText(NextLevelKey, Order.GetNextLevelOrFirstLevel(ZoneType)) : reason);
        else if (lacksLevel)
            ShowLocked(Loca.GetText("ui.buildMenu.levelRequired", Order.GetNextLevelOrFirstLevel(ZoneType)));
        else if (!hasLevel && Unlocks.HasQuestUnlockFeature(ZoneType) && Unlocks.IsLockedByQuest(ZoneType))
            ShowLocked(Loca.GetText("Quests.buildingUnlockedByQuest"));
        else
            ShowLocked(reason);
    }

    private void ShowLocked(string reason)
    {
        LevelRequiredText.Text = reason;
        ShowLook(LockedState, canBePlaced: false);
    }

    private void ShowMaximum(string reason)
    {
        NextUnlockedText.Text = reason;
        ShowLook(MaxState, canBePlaced: false);
    }
}
