namespace Pallmere.Content.Story;

/// <summary>One thing that a lesson asks of the player: when, how it is shown, and what else may be touched meanwhile.</summary>
/// <param name="Hint">A text's key, or empty.</param>
public sealed record Cue(BaseCompleteCondition IsDue, string Hint, params TutorialPlayableAsset[] Pointers)
{
    private const float RoomInMask = 48;

    private static readonly RestrictPlayerObjectInteractionData Nothing = new()
    {
        UiInteraction = AllowedPlayerInput.Specified, WorldInteraction = AllowedPlayerInput.Nothing,
        MovementDisabled = true, FogInteractionDisabled = true, CameraDragDisabled = true,
    };

    public RestrictPlayerObjectInteractionData Rules { get; init; } = new();

    public static BaseCompleteCondition IsInMainHud => new StateCondition(static game => game.MainHudService.IsMainHudStateActive());

    /// <summary>The hand taps on an element whenever the player can reach it.</summary>
    public static Cue Tap(Key element, string hint = "", Key of = Key.None) => Tap(() => new UiReferenceKey(element, TypeFilter: of), hint);

    /// <inheritdoc cref="Tap(Key, string, Key)"/>
    public static Cue Tap(Func<UiReferenceKey> element, string hint = "") =>
        new(new UiReferenceReachableCondition(element), hint,
            new TimelineUIHighlightAsset { ReferenceQuery = new Query(element), ShowVfxHighlight = true })
        {
            Rules = Nothing with { WhitelistedUiQueries = [new Query(element)] },
        };

    /// <summary>The hand goes from one element to another.</summary>
    public static Cue Drag(Func<UiReferenceKey> from, Func<UiReferenceKey> to, string hint) => new(
        CombinedCondition.All(new UiReferenceReachableCondition(from), new UiReferenceReachableCondition(to)), hint,
        new TimelineUIHandIndicatorAsset
        {
            InteractionType = MergeTwoTutorialDragIndicatorView.InteractionType.Drag,
            ReferenceQuery = new Query(from), ReferenceQuery2 = new Query(to),
        });

    /// <summary>The hand carries a tool of the farming panel to the object that was clicked.</summary>
    public static Cue Sweep(Key tool, string hint)
    {
        var tile = new UiReferenceKey(Key.UIProductionRecipe, TypeFilter: tool);
        var isInField = new UIIsCurrentlyOpenClosedCondition(UiViewTypes.Get(nameof(FarmingActionPanelView)), open: true);
        return new(CombinedCondition.All(isInField, new UiReferenceReachableCondition(() => tile)), hint, new TimelineUIHandIndicatorAsset
        {
            InteractionType = MergeTwoTutorialDragIndicatorView.InteractionType.Drag, Reference = tile, DragsToSelectedObject = true,
        });
    }

    /// <summary>A marker hangs over an object of the type, and nothing but such objects can be clicked.</summary>
    public static Cue Mark(Key type, string hint, GameworldMarkerAsset? marker = null)
    {
        marker ??= new GameworldHighlightWorldObjectAsset { ZoneType = type };
        marker.Camera = new TimelineCameraControlSetting { CameraMoveSpeed = 14 };
        return new(IsInMainHud, hint, marker)
        {
            Rules = Nothing with
            {
                WhitelistedUi = [new(Key.UIPlayerControls), new(Key.UIWorldBubbles)],
                CameraDragDisabled = false,
                WorldInteraction = AllowedPlayerInput.Specified,
                WhiteListedWorldObjects = [new(type)],
            },
        };
    }

    public Cue When(BaseCompleteCondition condition) => this with { IsDue = CombinedCondition.All(IsDue, condition) };

    public Cue Unless(BaseCompleteCondition condition) => When(CombinedCondition.Not(condition));

    /// <summary>What is selected as the cue comes would be mistaken for what it asks for.</summary>
    public Cue Deselecting() => this with { Pointers = [.. Pointers, new DeselectGameWorldObjectAsset()] };

    /// <summary>The player may do other things instead.</summary>
    public Cue Optional() => this with { Rules = new() };

    /// <summary>All around the element that is tapped is dimmed.</summary>
    public Cue Masked() => this with
    {
        Pointers =
        [
            new TimelineUICutoutAsset
            {
                ReferenceQuery = Rules.WhitelistedUiQueries[0], SizeDelta = new Vector2(RoomInMask), CloseOnExit = true,
                    UpdatePosition = true,
            },
            .. Pointers,
        ],
    };

    private sealed class Query(Func<UiReferenceKey> find) : UiReferenceQuery
    {
        public override UiReferenceKey FindReference() => find();
    }
}
