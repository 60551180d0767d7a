/*
 * Runs a state chart that decides whether the button is visible and which picture it shows. The
 * chart first tests the feature unlock, then whether there are available characters, and hides the
 * button in the waiting state if either test fails. An unlock event repeats the first test, while
 * missing characters are polled for once per second. Entering the visible state sets the badges
 * and the view to open, and a nested chart inside it switches between the companion's picture and
 * the empty one.
 */
namespace Pallmere.Game.People;

/// <summary>
/// Shows the player's companion, and a badge for new packs. It opens the card table if there is a pack to open, and otherwise the list of
/// friends.
/// </summary>
public sealed class FriendshipHUDButton : StateChartGameUiView
{
    [Install] public IInfoService InfoService = null!;
    [Install] public ITickProvider TickProvider = null!;
    [Install] public ITimeProvider TimeService = null!;

    [UiRef] public SceneObject FriendshipButton = null!;
    [UiRef] public OpenUiCommandButton OpenOverviewButton = null!;
    [UiRef] public SceneObject NoBuddyGachaImage = null!;
    [UiRef] public SceneObject NpcGachaBuddyPanel = null!;
    [UiRef] public ZoneTypeImage NpcGachaBuddyImage = null!;
    [UiRef] public SceneObject NewFeaturedGachaPackOfferBadge = null!;
    [UiRef] public SceneObject NpcGachaNewBadge = null!;
    [UiRef] public BadgeView NpcGachaNewBadgeWithCount = null!;

    public UiViewType NpcGachaOverviewViewType = null!;
    public UiViewType NpcGachaPackOpeningViewType = null!;

    /// <summary>The feature that unlocks the button, or none if it is always visible.</summary>
    public Key FeatureUnlock;

    /// <summary>
    /// Carries the result of the polling in UpdateNewFriends into the chart. Only the
    /// "NoFriendship" state reacts to it.
    /// </summary>
    private readonly IStateChartEvent _evFriendFound = StateChartFactory.CreateEvent("FriendFoundEvent");

    private IZonePlayerInfo Player => InfoService.Player;

    protected override void SetupGameUiStateChart(IStateChartEditor editor)
    {
        var isUnlocked = editor.Choice("UnlockedChoice");
        var hasNpcs = editor.Choice("HasAvailableNpcsChoice");
        var locked = editor.State("Locked");
        var shown = editor.State("HasFriendshipNpc");
        var noFriends = editor.State("NoFriendship");

        editor.Initial().Transition().Target(isUnlocked);
        // The transition without a condition covers the case in which the test fails. The same
        // pattern is used for the other choices.
        isUnlocked.Transition().Condition(IsFeatureUnlocked).Target(hasNpcs);
        isUnlocked.Transition().Target(locked);
        locked.Entry(HideFriendshipButton);
        locked.Event<ZoneFeatureUnlockedEvent>().Target(isUnlocked);

        hasNpcs.Transition().Condition(HasAvailableFriends).Target(shown);
        hasNpcs.Transition().Target(noFriends);
        // The polling lasts only as long as this state. The exit must name the same method and
        // trigger type as this subscription, or the check would go on after the button has
        // appeared.
        noFriends.Entry(() => TickProvider.Subscribe(UpdateNewFriends, SubscriptionOrigin.Zone, TriggerType.OncePerSecondGameTime));
        noFriends.Entry(HideFriendshipButton);
        noFriends.Exit(() => TickProvider.Unsubscribe(UpdateNewFriends, TriggerType.OncePerSecondGameTime));
        // This can go straight to the visible state, because UpdateNewFriends has already made the
        // test that the choice would make.
        noFriends.Event(_evFriendFound).Target(shown);

        shown.Entry(ShowFriendshipButton);
        shown.Nest(SetupHasFriendsState);
    }

    private void SetupHasFriendsState(IStateChartEditor editor)
    {
        var choice = editor.Choice("HasSelectedNpcChoice");
        var buddy = editor.State("SelectedNpc");
        var noBuddy = editor.State("NoSelectedNpc");

        editor.Initial().Transition().Target(choice);
        choice.Transition().Condition(() => Player.Friendship.SelectedNpc != Key.None).Target(buddy);
        choice.Transition().Target(noBuddy);
        foreach (var state in new[] { buddy, noBuddy })
        {
            // The loop variable is new in each pass, so each lambda keeps its own state, and the
            // comparison is true only for the state with a companion.
            state.Entry(() => ShowSelectedBuddy(state == buddy));
            // Going back to the choice enters a state again even if a companion is replaced by
            // another one. That entry is what updates the picture.
            state.Event<ZoneAdventureNpcSelectedEvent>().Target(choice);
        }
    }

    private bool IsFeatureUnlocked() => FeatureUnlock == Key.None || Player.Unlocks.IsFeatureUnlocked(FeatureUnlock);

    private bool HasAvailableFriends() => Player.NpcGachaNpcInfo.GetAvailableNpcs().Count > 0;

    private void UpdateNewFriends(float delta)
    {
        if (HasAvailableFriends())
            Statemachine.Trigger(_evFriendFound);
    }

    private void HideFriendshipButton() => FriendshipButton.ActiveSelf = false;

    /// <summary>
    /// Updates the button. There is at most one badge: an offer is more important than new packs, and new packs are more important than the
    /// count.
    /// </summary>
    private void ShowFriendshipButton()
    {
        var now = TimeService.GetDateTimeNow();
        var hasOffer = Player.FeaturedGachaPackInfo.HasUnseenFeaturedGachaPackOffer(now);
        var hasNewPacks = Player.NpcGachaInfo.IsNewGachaPackAvailableForOpening(now, out var availablePacks);

        // The number of packs decides here, not whether they are new. With 0 packs the button
        // opens the overview, and with 1 or more it opens the packs, even if the player has seen
        // them before.
        OpenOverviewButton.View = availablePacks < 1 ? NpcGachaOverviewViewType : NpcGachaPackOpeningViewType;
        FriendshipButton.ActiveSelf = true;
        NewFeaturedGachaPackOfferBadge.ActiveSelf = hasOffer;
        NpcGachaNewBadge.ActiveSelf = hasNewPacks && !hasOffer;
        // A count of 0 stands for no count badge. With 3 packs that are not new and no offer the
        // count is 3, but with an offer it is 0.
        NpcGachaNewBadgeWithCount.SetCount(hasOffer || hasNewPacks ? 0 : availablePacks);
    }

    private void ShowSelectedBuddy(bool hasBuddy)
    {
        NoBuddyGachaImage.ActiveSelf = !hasBuddy;
        NpcGachaBuddyPanel.ActiveSelf = hasBuddy;
        // Without a companion this sets Key.None, which does not show because the panel around the
        // image is hidden.
        NpcGachaBuddyImage.ZoneType = Player.Friendship.SelectedNpc;
    }
}
