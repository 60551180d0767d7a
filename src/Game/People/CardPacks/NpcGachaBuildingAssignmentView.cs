/*
 * Draws a slot in one of three modes: the character assigned to a building, a character that can
 * be chosen, or one whose boost is still locked. Each mode first calls SetData, which the later
 * steps rely on for the building, character and boost type, and then sets the visible elements and
 * the percentage. Clicks pass the character and this view to the callback given by the caller.
 * Most of the UI references are optional, so the same code serves layouts that lack some of them.
 */
namespace Pallmere.Game.People;

/// <summary>Shows one boost of a building with the character that gives it, or a character that could give it.</summary>
public sealed class NpcGachaBuildingAssignmentView : CharacterWidget
{
    [Install] public IPallmereTooltipService PallmereTooltipService = null!;

    [UiRef] public NpcGachaShardView NpcView = null!;
    [UiRef] public Label PercentText = null!;
    [UiRef(Optional = true)] public SceneObject? AssignedView;
    [UiRef(Optional = true)] public SceneObject? EmptyView;
    [UiRef(Optional = true)] public Label? LevelText;
    [UiRef(Optional = true)] public Button? Button;
    [UiRef(Optional = true)] public SceneObject? CurrentSelectedBuildingRoot;

    /// <summary>Shows the other building in which the character works.</summary>
    [UiRef(Optional = true)] public SceneObject? BuildingBubbleRoot;

    [UiRef(Optional = true)] public ZoneTypeImage? BuildingBubbleImage;
    [UiRef(Optional = true)] public SceneObject? NpcLockedRoot;
    [UiRef(Optional = true)] public Label? ShardsText;
    [UiRef(Optional = true)] public TooltipSource? TooltipSource;
    [UiRef(Optional = true)] public Animator? BoostAnimator;
    [UiRef(Optional = true)] public SimpleUiAnimation? OpenAnimation;
    [UiRef(Optional = true)] public SimpleUiAnimation? SelectionAnimation;
    [UiRef(Optional = true)] public SceneObject? Highlight;
    [UiRef(Optional = true)] public RewardPointerWidget? HintBubble;

    public ZoneArchetype BoostType;
    public UiViewType? TooltipScreenTransitionViewType;

    private Action<Key, NpcGachaBuildingAssignmentView>? _onAssignmentViewClicked;
    /// <summary>
    /// The main key of the building, as Boosts returns it. Comparisons with a workplace need this
    /// form, not the key that the caller passed.
    /// </summary>
    private Key _mainBuildingKey;

    public Key NpcKey { get; private set; }
    public bool HasNpcAssigned => NpcKey != Key.None;

    private IZoneNpcGachaBoostInfo Boosts => Player.NpcGachaBoost;

    /// <summary>
    /// The comparison is strict: against a current 20, a candidate with 20 doesn't count, but one
    /// with 25 does. Without candidates the result is false.
    /// </summary>
    public static bool IsBetterBoostModifierAvailable(int currentModifier, IEnumerable<IZoneBoostConfig> candidates) =>
        candidates.Any(candidate => candidate.GetStrength() > currentModifier);

    /// <summary>Shows the slot of a building.</summary>
    public void ShowAssignedNpc(Key buildingKey, Action<Key, NpcGachaBuildingAssignmentView>? onClicked)
    {
        // Runs before SetData, so it has to find the main building itself, and it uses the
        // BoostType that the view already has.
        var helper = Boosts.GetAssignedNpc(Boosts.GetMainBuildingKey(buildingKey), BoostType, Now);
        SetData(buildingKey, helper?.Key ?? Key.None, BoostType, onClicked);

        // An empty slot has the value 0, which SetPercentText hides.
        var value = HasNpcAssigned ? Boosts.GetHighestUnlockedBoostPercentage(NpcKey, _mainBuildingKey, BoostType) : 0;
        SetPercentText(value);
        // Without a helper this becomes an empty text.
        LevelText?.Text = $"{helper?.Level}";
        if (TooltipSource != null)
        {
            PallmereTooltipService.SetupBoostTooltipSource(
                TooltipSource, TooltipScreenTransitionViewType, buildingKey, helper?.Key, BoostType,
                BoostInfo.GetBoostEffectText(value, 0, BoostType));
        }
        // The workplace passed here is the slot's own building, so an assigned character counts as
        // working here and no bubble for another building appears.
        SetUiElements(isLocked: false, _mainBuildingKey, HasNpcAssigned, Boosts.HasBetterHelper(_mainBuildingKey, BoostType, Now));
    }

    /// <summary>Shows a character that can be chosen.</summary>
    public void ShowNpcBoostPreview(
        Key buildingKey, Key npcKey, Action<Key, NpcGachaBuildingAssignmentView> onClicked, ZoneArchetype boostType,
        IZoneBoostConfig boostConfig)
    {
        SetData(buildingKey, npcKey, boostType, onClicked);
        // Has to follow SetData, because it reads the BoostType that was just stored. The
        // workplace may be another building than the one being viewed.
        var isAssignedToBoostType = Boosts.TryGetAssignedBoostBuilding(npcKey, BoostType, Now, out var workplace);
        SetUiElements(!Player.NpcGachaNpcInfo.IsNpcUnlocked(npcKey), workplace, isAssignedToBoostType, showHighlights: false);
        SetPercentText(boostConfig.GetStrength());
    }

    /// <summary>Shows a character that learns the boost at a later level.</summary>
    public void ShowLockedNpcBoostPreview(
        Key buildingKey, Key npcKey, Action<Key, NpcGachaBuildingAssignmentView> onClicked, ZoneArchetype boostType)
    {
        SetData(buildingKey, npcKey, boostType, onClicked);
        // Without a workplace, both the assigned view and the building bubble stay hidden.
        SetUiElements(isLocked: true, Key.None, isAssignedToBoostType: false, showHighlights: false);
        SetPercentText(0);

        // At the last level there is no needed amount, and the text ends after the slash.
        var (held, needed) = Player.ShardsOf(npcKey, Player.NpcGachaNpcInfo.GetNpcLevel(npcKey));
        ShardsText?.Text = $"{held}/{needed}";
    }

    public void SpawnBoostParticles() => BoostAnimator?.SetTrigger("Boost");

    /// <summary>Plays the animation. If there is none, the callback is never called.</summary>
    public void PlayOpenAnimation(Action onFinished)
    {
        // Set before Play, so that the callback is in place however soon the animation ends.
        OpenAnimation?.OnAnimationFinishedOnce = onFinished;
        OpenAnimation?.Play(backwards: false);
    }

    protected override void OnCreated() => Button?.Clicked.Add(() => _onAssignmentViewClicked?.Invoke(NpcKey, this));

    /// <summary>Lets the player choose a better helper, here if possible and otherwise on the screen for helpers.</summary>
    private void OnHintClicked()
    {
        // A slot with a callback lets its owner handle the choice. Only a slot without one opens
        // the other screen, and if no screen is set either, the click does nothing.
        if (_onAssignmentViewClicked != null)
        {
            _onAssignmentViewClicked(NpcKey, this);
        }
        else if (TooltipScreenTransitionViewType is { } helpers)
        {
            MessageHub.Publish(new UiHudStateEvents.OpenUiCommand(
                helpers, new NpcGachaTownhallDetailScreenData(_mainBuildingKey, FromOverviewScreen: false, BoostType)));
        }
    }

    private void SetData(Key buildingKey, Key npcKey, ZoneArchetype boostType, Action<Key, NpcGachaBuildingAssignmentView>? onClicked)
    {
        _mainBuildingKey = Boosts.GetMainBuildingKey(buildingKey);
        NpcKey = npcKey;
        BoostType = boostType;
        _onAssignmentViewClicked = onClicked;
    }

    private void SetPercentText(int percentage)
    {
        PercentText.Text = BoostInfo.GetBoostEffectText(percentage, 0, BoostType);
        PercentText.SceneObject.ActiveSelf = percentage > 0;
    }

    private void SetUiElements(bool isLocked, Key assignedBuildingKey, bool isAssignedToBoostType, bool showHighlights)
    {
        // True for a character that works anywhere, not just in this building.
        var isAssigned = HasNpcAssigned && assignedBuildingKey != Key.None;
        // For a slot of building A, a character working in B is assigned but not here, so the
        // bubble shows B. The same building with another boost type doesn't count as here either.
        var isHere = isAssigned && isAssignedToBoostType && assignedBuildingKey == _mainBuildingKey;

        NpcView.SceneObject.ActiveSelf = HasNpcAssigned;
        // The shard view is filled only if there is a character, as an empty slot has no key to
        // look up.
        if (HasNpcAssigned)
            NpcView.SetData(NpcKey);
        NpcView.NpcImage.IsGrey = isLocked;
        NpcLockedRoot?.ActiveSelf = isLocked;
        AssignedView?.ActiveSelf = isAssigned;
        EmptyView?.ActiveSelf = !HasNpcAssigned;
        // The bubble and the marker for the current building exclude each other, since one needs
        // isHere and the other its opposite.
        BuildingBubbleRoot?.ActiveSelf = isAssigned && !isHere;
        BuildingBubbleImage?.ZoneType = isAssigned ? assignedBuildingKey : Key.None;
        CurrentSelectedBuildingRoot?.ActiveSelf = isHere;
        if (isHere)
            SelectionAnimation?.Play(backwards: false);

        Highlight?.ActiveSelf = showHighlights;
        // The hint is hidden explicitly, because a view that is used again may still show it from
        // its previous data.
        if (showHighlights)
            HintBubble?.Show(PointerDirection.Down, (Rectangle)Transform, OnHintClicked, useOffset: true);
        else
            HintBubble?.Hide();
    }
}
