/*
 * Offers characters for the slot given to Open and publishes the player's choice as an action.
 * Open stores the boost and the building first, as RefreshContent reads both, then subscribes to
 * the assignment event, which rebuilds the list. Each rebuild also places the pointer on the
 * strongest free character if there is a better helper. Close deactivates the object, which the
 * building's detail screen reads as the sign that no bubble is open.
 */
namespace Pallmere.Game.People;

/// <summary>Lists the characters for one slot of a building. Those that can work there now come before those that learn it later.</summary>
public sealed class NpcGachaAssignmentDetailSelectionBubble : CharacterWidget
{
    [UiRef] public UiPooledItemsHandler ItemViewRoot = null!;
    [UiRef] public SceneObject NoNpcsAvailableText = null!;
    [UiRef] public LocalizedMeshText BoostHeadline = null!;
    [UiRef] public RewardPointerWidget BestHelperPointer = null!;

    /// <summary>The tail of the bubble, which moves to the slot.</summary>
    [UiRef] public OpenCloseSimpleUiAnimation SimpleUiAnimationView = null!;

    /// <summary>The screen that explains how to get a character and what its next level gives.</summary>
    public UiViewType FriendshipOverviewScreenViewType = null!;

    private Key _buildingKey;

    /// <summary>The boost of the slot for which the bubble was opened.</summary>
    public ZoneArchetype BoostType { get; private set; }

    public void Open(Rectangle target, ZoneArchetype selectedViewBoostType, Key buildingKey)
    {
        BoostType = selectedViewBoostType;
        _buildingKey = buildingKey;
        SceneObject.ActiveSelf = true;
        BoostHeadline.Key = NpcGachaLocaHelper.GetBoostHeadlineKey(selectedViewBoostType);
        RefreshContent();
        SimpleUiAnimationView.Open(target);

        // Open can be called again for another slot without Close in between. Dropping the old
        // subscription first keeps it at one, so that an event rebuilds the list once.
        MessageHub.UnsubscribeAll(this);
        MessageHub.Subscribe<ZoneNpcGachaAssignedToBuildingEvent>(_ => RefreshContent(), this);
    }

    public void Close()
    {
        SimpleUiAnimationView.Close();
        MessageHub.UnsubscribeAll(this);
        SceneObject.ActiveSelf = false;
    }

    private void RefreshContent()
    {
        var unlocked = Player.NpcGachaBoost.GetUnlockedNpcsForBoostType(BoostType, _buildingKey);
        ItemViewRoot.DespawnAll();
        foreach (var (npc, boost) in unlocked)
            NewEntry().ShowNpcBoostPreview(_buildingKey, npc, OnNpcSelected, BoostType, boost);
        // A character found in both results is listed once, as unlocked.
        foreach (var npc in Player.NpcGachaBoost.GetLockedNpcsForBoostType(BoostType, _buildingKey).Keys.Except(unlocked.Keys))
            NewEntry().ShowLockedNpcBoostPreview(_buildingKey, npc, OnLockedNpcSelected, BoostType);

        NoNpcsAvailableText.ActiveSelf = ItemViewRoot.SpawnedItems.Count == 0;
        ItemViewRoot.SceneObject.ActiveSelf = !NoNpcsAvailableText.ActiveSelf;
        PointAtBestHelper();
    }

    private void PointAtBestHelper()
    {
        BestHelperPointer.Hide();
        if (!Player.NpcGachaBoost.HasBetterHelper(_buildingKey, BoostType, Now))
            return;
        // The entries must be spawned before this, because First throws if none has the winning
        // key. On equal strengths MaxBy takes the earlier one: of 5, 8 and 8 it takes the first 8.
        var best = Player.NpcGachaBoost.GetUnlockedAndUnassignedNpcsForBoostType(BoostType, _buildingKey, Now)
            .MaxBy(static candidate => candidate.Value.GetStrength()).Key;
        var entry = ItemViewRoot.SpawnedItems.Cast<NpcGachaBuildingAssignmentView>().First(item => item.NpcKey == best);
        BestHelperPointer.Show(PointerDirection.Down, (Rectangle)entry.Transform, () => OnNpcSelected(best, entry), useOffset: true);
    }

    private NpcGachaBuildingAssignmentView NewEntry() => ItemViewRoot.Spawn<NpcGachaBuildingAssignmentView>();

    /// <summary>
    /// Leaves the list as it is, since the assignment event brings the refresh. A click on the
    /// pointer and the choice of an entry both end up here.
    /// </summary>
    private void OnNpcSelected(Key selectedNpc, NpcGachaBuildingAssignmentView entry) => MessageHub.Publish(
        new ZoneNpcGachaAssignNpcBoostAction { NpcType = selectedNpc, BoostArchetype = entry.BoostType, TargetType = _buildingKey });

    /// <summary>
    /// Passes the character in the view data, which the overview screen prefers to its own choice
    /// of a first selection.
    /// </summary>
    private void OnLockedNpcSelected(Key npc, NpcGachaBuildingAssignmentView entry) => MessageHub.Publish(
        new UiHudStateEvents.OpenUiCommand(FriendshipOverviewScreenViewType, new NpcGachaOverviewScreen.ViewData(npc)));
}
