/*
 * Keeps a pooled list of character cards and a detail area in step with one selected key.
 * UpdateAvailableNpcs rebuilds the featured set, then the cards with _viewMapping, then their
 * order; selection and details come after it, because they look things up there. Select changes
 * only the key and the frames, while ShowSelectedNpc fills the detail area, so a new selection
 * needs both. A timed task rebuilds the list when the featured offer ends.
 */
namespace Pallmere.Game.People;

/// <summary>Lists all characters. The player can unlock the selected one, level it up and choose it as the companion.</summary>
public sealed class NpcGachaOverviewScreen : CharacterScreen
{
    [Install] public ITimedTaskService TimedTaskService = null!;

    [UiRef] public LocalizedMeshText NameText = null!;
    [UiRef] public LocalizedMeshText FriendshipStatus = null!;
    [UiRef] public UiPooledItemsHandler NpcItemViewPool = null!;
    [UiRef] public Dropdown SortOptionDropdown = null!;
    [UiRef] public TooltipSource NpcCounterTooltip = null!;
    [UiRef] public Label NpcCounterText = null!;
    [UiRef] public NpcFigureView NpcPortrait = null!;
    [UiRef] public NpcGachaLevelUpProgressbarView LevelUpProgressbar = null!;
    [UiRef] public NpcGachaBuddyUpBubbleView BuddyUpBubble = null!;
    [UiRef] public NpcGachaBoostBubbleView BoostBubble = null!;
    [UiRef] public NpcGachaFeaturePanelView FeaturePanel = null!;

    public UiViewType FriendshipLevelUpViewType = null!;

    private readonly Dictionary<Key, NpcGachaOverviewItemView> _viewMapping = [];
    private readonly HashSet<Key> _featuredNpcs = [];
    private Key _selectedNpc;
    /// <summary>
    /// Set by a level-up and cleared by the next SetInitialData, so that the same character is
    /// still selected when this screen gets its data again.
    /// </summary>
    private bool _keepSelectedNpc;
    private TimedTask _updateFeaturedNpcsTask;

    /// <summary>
    /// The numbers serve twice: as positions in the dropdown and in the translation keys, such as
    /// Option_1 for Level. They must run from 0 without gaps, or the cast of the dropdown value
    /// would no longer match the option shown.
    /// </summary>
    public enum SortingOption
    {
        Rarity = 0,
        Level = 1,
    }

    /// <param name="SelectedNpc">The character to select, or none if the screen can choose.</param>
    public readonly record struct ViewData(Key SelectedNpc) : IUiData;

    /// <summary>
    /// Sorts anew on each read, so code that needs the list more than once should keep the result,
    /// as FindInitialSelectedNpc does.
    /// </summary>
    private List<Key> SortedNpcs =>
    [
        .. _viewMapping.Keys.Order(
            (SortingOption)SortOptionDropdown.Value == SortingOption.Level
                ? new NpcGachaLevelComparer(Player)
                : new NpcGachaRarityComparer(Player)),
    ];

    public override void SetInitialData(IUiData? data)
    {
        UpdateAvailableNpcs();
        if (!_keepSelectedNpc)
            Select(data is ViewData { SelectedNpc: not Key.None and var wanted } ? wanted : FindInitialSelectedNpc());
        _keepSelectedNpc = false;
        ShowSelectedNpc();
    }

    protected override void OnLoaded()
    {
        SortOptionDropdown.Changed.Add(_ => SortList());
        BuddyUpBubble.OnSelectAsBuddy += OnSelectAsBuddy;
        NpcCounterTooltip.ZoneTypeSource = Key.NpcGachaFeature;
        NpcCounterTooltip.ToolTipAdditionalData = new TranslationKey("Overview.NpcCounterTooltip");
    }

    protected override void OnOpeningView()
    {
        SortOptionDropdown.SetOptions(
            Enum.GetValues<SortingOption>().Select(static option => Translate($"Overview.SortingOptions.Option_{(int)option}")));
        MessageHub.Subscribe<ZoneNpcGachaLevelUpEvent>(OnZoneNpcLevelUpEvent, this);
    }

    protected override void OnClosed() => RemoveOfferTask();

    private void UpdateAvailableNpcs()
    {
        UpdateFeaturedNpcData();
        var available = Player.NpcGachaNpcInfo.GetAvailableNpcs();
        var friends = available.Count(Player.NpcGachaNpcInfo.IsNpcUnlocked);
        NpcCounterText.Text = $"{friends}/{Player.Friendship.GetAllNpcs().Count()}";

        _viewMapping.Clear();
        // Union drops duplicates, so a character that is both available and featured gets one
        // card, and one that is only featured is still listed.
        NpcItemViewPool.Show(available.Union(_featuredNpcs), (NpcGachaOverviewItemView view, Key npc) =>
        {
            _viewMapping[npc] = view;
            view.SetData(npc, SetSelectedNpc, npc == _selectedNpc, _featuredNpcs.Contains(npc));
            view.ShowElement(Player.RiftInfo.IsRiftsFeatureEnabledAndUnlocked());
        });
        SortList();
    }

    private void UpdateFeaturedNpcData()
    {
        var offers = Player.FeaturedGachaPackInfo;
        _featuredNpcs.Clear();
        // Cancels the earlier task before a new one is added, so that no more than one rebuild is
        // pending. Without an offer the set stays empty and no task is added.
        RemoveOfferTask();
        if (!offers.TryGetFeaturedPacks(Now, out var offer))
            return;

        _updateFeaturedNpcsTask = TimedTaskService.AddTask(offers.GetOfferEndTime(Now), _ => OnFeaturedGachaPacksChanged());
        _featuredNpcs.UnionWith(offer.FeaturedPacks.SelectMany(offers.GetFeaturedNpcs));
    }

    private void RemoveOfferTask()
    {
        if (_updateFeaturedNpcsTask.IsValid)
            TimedTaskService.RemoveTask(ref _updateFeaturedNpcsTask);
    }

    private void OnFeaturedGachaPacksChanged()
    {
        UpdateAvailableNpcs();
        if (!_viewMapping.ContainsKey(_selectedNpc))
            SetSelectedNpc(FindInitialSelectedNpc());
    }

    private void SortList()
    {
        // Ascending positions matter: moving a card to index 3 leaves the cards already placed at
        // 0 to 2 where they are.
        foreach (var (index, npc) in SortedNpcs.Index())
            _viewMapping[npc].SceneObject.SiblingIndex = index;
    }

    private Key FindInitialSelectedNpc()
    {
        if (SortedNpcs is not [var first, ..] sorted)
            return Key.None;

        var buddy = Player.Friendship.SelectedNpc;
        // Ordered by preference: the first character in sort order that can be upgraded, the
        // present selection, then the companion if it is listed, or else the first card. Find
        // returns the default key when nothing matches, and the search below relies on that being
        // equal to Key.None to pass over it.
        Key[] choices = [sorted.Find(Player.CanUpgrade), _selectedNpc, sorted.Contains(buddy) ? buddy : first];
        return Array.Find(choices, static npc => npc != Key.None);
    }

    private void SetSelectedNpc(Key npcType)
    {
        if (npcType == _selectedNpc)
            return;

        Select(npcType);
        ShowSelectedNpc();
    }

    private void Select(Key npcType)
    {
        _viewMapping.GetValueOrDefault(_selectedNpc)?.SetSelected(false);
        // Stores the new key inside the call. GetValueOrDefault gives null for a key without a
        // card, so Key.None needs no check of its own.
        _viewMapping.GetValueOrDefault(_selectedNpc = npcType)?.SetSelected(true);
    }

    private void ShowSelectedNpc()
    {
        var hasSelection = _selectedNpc != Key.None;
        LevelUpProgressbar.SceneObject.ActiveSelf = BuddyUpBubble.SceneObject.ActiveSelf = BoostBubble.SceneObject.ActiveSelf =
            hasSelection;
        // Tests the packs against the current time as well, because the set dates from the last
        // rebuild of the list.
        FeaturePanel.SceneObject.ActiveSelf = _featuredNpcs.Contains(_selectedNpc) && Player.FeaturedGachaPackInfo.HasFeaturedPacks(Now);
        NpcPortrait.Show(_selectedNpc);
        if (!hasSelection)
            return;

        var level = Player.NpcGachaNpcInfo.GetNpcLevel(_selectedNpc);
        NameText.Key = UiLoca.LocaName(_selectedNpc);
        FriendshipStatus.Key = Player.TitleKey(level);
        BuddyUpBubble.SetData(_selectedNpc, _selectedNpc == Player.Friendship.SelectedNpc, level);
        BoostBubble.SetData(_selectedNpc, level);
        LevelUpProgressbar.SetData(_selectedNpc, level);
        if (FeaturePanel.SceneObject.ActiveSelf)
            FeaturePanel.SetData(_selectedNpc, Player.FeaturedGachaPackInfo.GetOfferEndTime(Now));
    }

    private void OnSelectAsBuddy()
    {
        var buddy = Player.Friendship.SelectedNpc;
        if (buddy == _selectedNpc)
            return;

        // Moves the mark between the two cards right away, without waiting for an answer to the
        // action published below.
        _viewMapping.GetValueOrDefault(buddy)?.BuddyUp(false);
        _viewMapping.GetValueOrDefault(_selectedNpc)?.BuddyUp(true);
        MessageHub.Publish(new ZoneSelectAdventureNpcAction { AdventureNpc = _selectedNpc });
    }

    private void OnZoneNpcLevelUpEvent(ZoneNpcGachaLevelUpEvent message)
    {
        _keepSelectedNpc = true;
        FriendshipStatus.Key = Player.TitleKey(message.Level);
        OpenScreen(FriendshipLevelUpViewType,
            new FriendshipLevelUpData(new() { NpcType = message.NpcKey, Level = message.Level }, message.Rewards));
    }
}
