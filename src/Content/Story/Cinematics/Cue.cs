namespace Pallmere.Content.Story;

/// <summary>
/// A step that the player is asked to take. It defines when it is needed, how it is shown, and what else can be clicked in the meantime.
/// </summary>
/// <param name="Hint">The key of a text, or an empty text.</param>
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

    /// <summary>Shows a hand that taps on an element whenever the player can reach it.</summary>
    public static Cue Tap(Key element, string hint = "", Key of = Key.None) => Tap(() => new UiReferenceKey(element, TypeFilter: of), hint);

    /// <inheritdoc cref="Tap(Key, string, Key)"/>
    public static Cue Tap(Func<UiReferenceKey> element, string hint = "") =>
        new(new UiReferenceReachableCondition(element), hint,
            new TimelineUIHighlightAsset { ReferenceQuery = new Query(element), ShowVfxHighlight = true })
        {
            Rules = Nothing with { WhitelistedUiQueries = [new Query(element)] },
        };

    /// <summary>Shows a hand that moves from one element to another.</summary>
    public static Cue Drag(Func<UiReferenceKey> from, Func<UiReferenceKey> to, string hint) => new(
        CombinedCondition.All(new UiReferenceReachableCondition(from), new UiReferenceReachableCondition(to)), hint,
        new TimelineUIHandIndicatorAsset
        {
            InteractionType = MergeTwoTutorialDragIndicatorView.InteractionType.Drag,
            ReferenceQuery = new Query(from), ReferenceQuery2 = new Query(to),
        });

    /// <summary>Shows a hand that moves a tool from the farming panel to the selected object.</summary>
    public static Cue Sweep(Key tool, string hint)
    {
        var tile = new UiReferenceKey(Key.UIProductionRecipe, TypeFilter: tool);
        var isInField = new UIIsCurrentlyOpenClosedCondition(UiViewTypes.Get(nameof(FarmingActionPanelView)), open: true);
        return new(CombinedCondition.All(isInField, new UiReferenceReachableCondition(() => tile)), hint, new TimelineUIHandIndicatorAsset
        {
            InteractionType = MergeTwoTutorialDragIndicatorView.InteractionType.Drag, Reference = tile, DragsToSelectedObject = true,
        });
    }

    /// <summary>Shows a marker over an object of the type. Only objects of this type can be clicked.</summary>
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

    /// <summary>Deselects everything when the cue begins, because an object that is already selected would count as the result.</summary>
    public Cue Deselecting() => this with { Pointers = [.. Pointers, new DeselectGameWorldObjectAsset()] };

    /// <summary>Lets the player do other things instead.</summary>
    public Cue Optional() => this with { Rules = new() };

    /// <summary>Darkens everything around the element.</summary>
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
