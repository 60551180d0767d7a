/*
 * Keeps a working copy of the player's look, which the gender toggles and clicks on unlocked items
 * change. The tabs fill two lists, one with styles and one with colours, and the lists report
 * holds, releases and clicks back to this screen. Holding a locked item dresses only the figure,
 * and the working look stays as it was. SaveLook sends the look if it differs from the stored one:
 * after closing, before the name is edited, and when the application's lifecycle changes.
 * OnOpeningView must run first, because the other steps read the look that it takes over.
 */
using Group = Modules.GameEnums.ZoneTypeNames.Group;

namespace Pallmere.Game.Player;

/// <summary>Lets the player dress the avatar. When the screen closes, the choice is sent to the simulation as one action.</summary>
public sealed class ProfileScreenView : GameUiView
{
    /// <summary>
    /// Degrees for each click, so 36 clicks make a full turn.
    /// </summary>
    private const float RotationStep = 10;

    /// <summary>A player who presses a locked item for this long has tried it on, and doesn't need an explanation.</summary>
    private const float SecondsOfTrying = 0.5f;

    /// <summary>
    /// InOrder puts these ahead of other items that have the same lock and offer state.
    /// </summary>
    private static readonly Key[] DefaultCustomizationItems =
        [Key.HairStyleStandard, Key.FaceStandard, Key.OutfitStandard, Key.HairColor_Natural_06, Key.SkinTone01];

    [Install] public IInfoService InfoService = null!;
    [Install] public IUiServiceWrapper UiService = null!;
    [Install] public ITickProvider TickProvider = null!;
    [Install] public IDeepLinkGuidanceService DeepLinkGuidanceService = null!;

    [UiRef] public PlayerVisualizationView PlayerVisualization = null!;
    [UiRef] public Label PlayerNameText = null!;
    [UiRef] public Button EditPlayerName = null!;
    [UiRef] public Button RotateLeftButton = null!;
    [UiRef] public Button RotateRightButton = null!;
    [UiRef] public Toggle MaleButton = null!;
    [UiRef] public Toggle FemaleButton = null!;
    [UiRef] public Toggle TabHead = null!;
    [UiRef] public Toggle TabFace = null!;
    [UiRef] public Toggle TabOutfit = null!;
    [UiRef] public Toggle TabHairColor = null!;
    [UiRef] public Toggle TabSkinTone = null!;
    [UiRef] public CustomizationItemsListView CustomizationItemsListView = null!;
    [UiRef] public CustomizationItemsListView ColorsListView = null!;

    /// <summary>
    /// The open tabs are remembered so that RebuildLists can fill both lists again without
    /// switching them.
    /// </summary>
    private CustomizationMode _customizationType;
    private ColorMode _colorType;
    /// <summary>
    /// The look chosen so far. Previews must not be written here, or SaveLook would send a locked
    /// item.
    /// </summary>
    private ZonePlayerCustomizationState _selectedCustomizationData;
    private bool _isPreviewingItem;
    /// <summary>
    /// Set when a locked item is held, and read by the click to tell a short tap from a long press.
    /// </summary>
    private double _previewStart;

    public enum CustomizationMode
    {
        Head = 0,
        Face = 1,
        Outfit = 2,
    }

    public enum ColorMode
    {
        HairColor = 0,
        SkinTone = 1,
    }

    private static UiViewType CharacterNameView => UiViewTypes.Get("CharacterNameView");

    private IZoneCharacterCustomizationDataProvider Wardrobe => InfoService.Player.Customization;

    /// <summary>
    /// Sorts the items: first those that the player has, then those that the trader sells. In both groups the default comes first.
    /// </summary>
    public static IEnumerable<CustomizationItemData> InOrder(IEnumerable<CustomizationItemData> items) =>
        items.OrderBy(static item => (item.IsLocked, !item.IsAvailableFromEventMerchant, !DefaultCustomizationItems.Contains(item.Key)));

    protected override void OnLoaded()
    {
        EditPlayerName.Clicked.Add(EditName);
        RotateLeftButton.Clicked.Add(() => PlayerVisualization.RotateCharacter(RotationStep));
        RotateRightButton.Clicked.Add(() => PlayerVisualization.RotateCharacter(-RotationStep));
        WhenChosen(MaleButton, () => SetGender(MaleButton));
        WhenChosen(FemaleButton, () => SetGender(FemaleButton));
        WhenChosen(TabHead, () => SetCustomizationMode(CustomizationMode.Head));
        WhenChosen(TabFace, () => SetCustomizationMode(CustomizationMode.Face));
        WhenChosen(TabOutfit, () => SetCustomizationMode(CustomizationMode.Outfit));
        WhenChosen(TabHairColor, () => SetColorMode(ColorMode.HairColor));
        WhenChosen(TabSkinTone, () => SetColorMode(ColorMode.SkinTone));

        // A toggle also reports being switched off. Without the check, leaving a tab would run its
        // action and fill the list with the old tab's items again.
        static void WhenChosen(Toggle toggle, Action action) => toggle.Changed.Add(isOn =>
        {
            if (isOn)
                action();
        });
    }

    // The screen is filled before its opening animation, so that it doesn't appear empty.
    protected override void OnOpeningView()
    {
        _selectedCustomizationData = Wardrobe.Customization;
        // The flag could still be set if the screen was closed during a hold.
        _isPreviewingItem = false;
        PlayerVisualization.OpenView(_selectedCustomizationData);
        // The toggles are set silently, because SetGender would otherwise run while the screen is
        // still being filled.
        FemaleButton.SetSilently(_selectedCustomizationData.IsFemale);
        MaleButton.SetSilently(!_selectedCustomizationData.IsFemale);
        ShowName();
        SetCustomizationMode(CustomizationMode.Head);
        SetColorMode(ColorMode.HairColor);
        PlayerVisualization.ClearLookAtTarget();
    }

    protected override void OnOpenedView()
    {
        MessageHub.Subscribe<ZoneCharacterNameChangedEvent>(OnNameChanged, this);
        // Each item keeps the offer that was found when its list was filled, so new offers appear
        // only after a rebuild.
        MessageHub.Subscribe<EventMerchantOffersChangedEvent>(_ => RebuildLists(), this);
        MessageHub.Subscribe<ApplicationLifecycleChangedEvent>(_ => SaveLook(), this);
    }

    protected override void OnClosingView()
    {
        // The name screen is opened from here and would otherwise outlast this one.
        if (UiService.IsUiCurrentlyOpen(CharacterNameView))
            UiService.CloseUi(CharacterNameView);
        TickProvider.TriggerDelayed(SaveLook);
    }

    private void SaveLook()
    {
        // Calls without a change send nothing, so this can be called from several places.
        if (_selectedCustomizationData != Wardrobe.Customization)
            MessageHub.Publish(new ZoneCharacterChangeCustomizationAction { Customization = _selectedCustomizationData });
    }

    /// <summary>The farm is loaded again if the server's answer to the new name is lost, so the look is saved before.</summary>
    private void EditName()
    {
        SaveLook();
        UiService.OpenUi(CharacterNameView);
    }

    /// <summary>
    /// A name that is null or empty is replaced by a default, which depends on the chosen gender.
    /// </summary>
    private void ShowName() => PlayerNameText.Text = Wardrobe.CharacterName is { Length: > 0 } name
        ? name
        : Translate(_selectedCustomizationData.IsFemale ? "DefaultPlayerName.f" : "DefaultPlayerName.m");

    private void OnNameChanged(ZoneCharacterNameChangedEvent message)
    {
        ShowName();
        PlayerVisualization.LookAt(PlayerNameText.Transform);
    }

    /// <summary>
    /// The order matters: the gender decides which figure RestoreCustomization shows and dresses,
    /// and LookAt turns only figures that are shown. The name and lists follow because the default
    /// name and the item figures depend on the gender too.
    /// </summary>
    private void SetGender(Toggle chosen)
    {
        _selectedCustomizationData.IsFemale = chosen == FemaleButton;
        RestoreCustomization();
        PlayerVisualization.LookAt(chosen.Transform);
        ShowName();
        RebuildLists();
    }

    private void RebuildLists()
    {
        SetCustomizationMode(_customizationType);
        SetColorMode(_colorType);
    }

    /// <summary>
    /// Fills the style list for a tab. Any mode other than Head and Face is treated as Outfit.
    /// </summary>
    private void SetCustomizationMode(CustomizationMode mode)
    {
        var list = CustomizationItemsListView;
        var look = _selectedCustomizationData;
        _customizationType = mode;
        if (mode == CustomizationMode.Head)
            Fill(list, TabHead, "hairStyle", Group.HairStyle, look.HairStyle);
        else if (mode == CustomizationMode.Face)
            Fill(list, TabFace, "facialStyle", Group.Face, look.Face);
        else
            Fill(list, TabOutfit, "outfit", Group.Outfit, look.Outfit);
        // Filling the list only initialises the item views, so their figures still have to be
        // dressed.
        DressItems();
    }

    private void SetColorMode(ColorMode mode)
    {
        _colorType = mode;
        if (mode == ColorMode.HairColor)
            Fill(ColorsListView, TabHairColor, "hairColor", Group.HairColor, _selectedCustomizationData.HairColor);
        else
            Fill(ColorsListView, TabSkinTone, "skinTone", Group.SkinTone, _selectedCustomizationData.SkinTone);
    }

    private void Fill(CustomizationItemsListView list, Toggle tab, string title, Group group, Key selected)
    {
        // Selects the tab when the code chose the mode. A change event here would lead back into
        // this method through the tab's handler.
        tab.SetSilently(true);
        var items = Wardrobe.GetCustomizations(group)
            .Select(key => new CustomizationItemData(key, !Wardrobe.IsUnlocked(key), FindOffer(key)));
        list.SetContent(title, InOrder(items), selected, new(
            OnCustomizationItemHold, OnCustomizationItemRelease, OnCustomizationItemClick, OnCustomizationItemGuidance));
    }

    /// <summary>
    /// Puts the current look on each figure in the style list, with the item's own part exchanged.
    /// The colour list has no figures.
    /// </summary>
    private void DressItems()
    {
        foreach (var item in CustomizationItemsListView.Items.Values.OfType<CustomizationItemView>())
            item.ShowOn(_selectedCustomizationData);
    }

    /// <summary>
    /// Looks for the item in the running spotlight offer first, and in the running category offer
    /// only if that gives nothing. The result is null if neither sells it.
    /// </summary>
    private ZoneEventMerchantOfferItemConfig? FindOffer(Key key)
    {
        var player = InfoService.Player;
        return (player.EventMerchantSpotlightOffer.TryGetRunningSpotlightOfferConfig(out var spotlight)
            ? Among(spotlight.OfferItems)
            : null)
            ?? (player.EventMerchantCategoryOffer.TryGetRunningCategoryOfferConfig(out var category) ? Among(category.OfferItems) : null);

        // FindIndex returns -1 if no reward matches, which becomes null here. With several matches
        // the first one counts.
        ZoneEventMerchantOfferItemConfig? Among(List<ZoneEventMerchantOfferItemConfig> offers) =>
            offers.FindIndex(offer => offer.OfferReward.ZoneType == key) is >= 0 and var index ? offers[index] : null;
    }

    /// <summary>
    /// Ends a preview by dressing the visible figure in the chosen look. SetGender and clicks also
    /// use it to show a look that they have just changed.
    /// </summary>
    private void RestoreCustomization()
    {
        _isPreviewingItem = false;
        PlayerVisualization.UpdatePlayerVisualization(_selectedCustomizationData, updateBoth: false);
    }

    /// <summary>
    /// Tries a locked item on. Unlocked items are left to the click, which really selects them.
    /// </summary>
    private void OnCustomizationItemHold(BaseCustomizationItemView item)
    {
        if (!item.ItemData.IsLocked)
            return;
        _isPreviewingItem = true;
        _previewStart = Time.Now;
        PlayerVisualization.UpdatePlayerVisualization(
            Wardrobe.GetAlteredCustomization(_selectedCustomizationData, item.ItemData.Key), false);
    }

    private void OnCustomizationItemRelease(BaseCustomizationItemView item)
    {
        // Releasing an unlocked item changes nothing, so the figure isn't dressed again.
        if (_isPreviewingItem)
            RestoreCustomization();
    }

    /// <summary>
    /// Selects an unlocked item. A locked one never gets past the first block, so it can't enter
    /// the chosen look.
    /// </summary>
    private void OnCustomizationItemClick(BaseCustomizationItemView item)
    {
        if (item.ItemData.IsLocked)
        {
            // A press at 10.0 and a click at 10.3 give 0.3 seconds and show the notice, while a
            // click at 10.8 shows none.
            if (Time.Now - _previewStart < SecondsOfTrying)
            {
                MessageHub.Publish(
                    new ShowNotificationTextEvent(Translate("ui.profile.locked"), SpawnPositions.Center, DiscardDuplicates: true));
            }

            return;
        }

        // The look has to change before RestoreCustomization, which draws the figure from this
        // field.
        _selectedCustomizationData = Wardrobe.GetAlteredCustomization(_selectedCustomizationData, item.ItemData.Key);
        RestoreCustomization();
        PlayerVisualization.LookAt(item.Transform);
        item.ListView.SelectItem(item.ItemData.Key, animate: true);
        // The figures in the style list wear the player's hair colour and skin tone, so a new
        // colour has to reach them as well.
        if (item.ListView == ColorsListView)
            DressItems();
    }

    private void OnCustomizationItemGuidance(BaseCustomizationItemView item)
    {
        // The screen stays open if the service returns false, so the player isn't sent away
        // without a destination.
        if (DeepLinkGuidanceService.GuideMeTo(item.ItemData.Key))
            CloseView();
    }
}
