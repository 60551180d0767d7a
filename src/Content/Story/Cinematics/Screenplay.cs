using static Pallmere.Game.Story.CombinedCondition;

namespace Pallmere.Content.Story;

/// <summary>Arranges the clips of a cinematic. Each has its own step, in the order in which they are added.</summary>
/// <param name="isOver">When this condition is met, all checkpoints are passed. It is needed because an interrupted cinematic plays again
/// from its start.</param>
public sealed class Screenplay(BaseCompleteCondition? isOver = null)
{
    private const float LongestHintSeconds = 600;

    private readonly List<SequenceClip> _clips = [];

    private int NextStep => _clips.Count;

    public Screenplay Do(params TutorialPlayableAsset[] clips)
    {
        Array.ForEach(clips, clip => _clips.Add(new SequenceClip(NextStep, 1, clip) { DisplayName = clip.GetType().Name }));
        return this;
    }

    public Screenplay Wait(float seconds) => Do(new TimelineWaitForSecondsAsset { TimeoutSeconds = seconds });

    public Screenplay Until(BaseCompleteCondition condition) =>
        Do(new TimelineCheckpointAsset { CompletionConditions = [OrOver(condition)] });

    /// <summary>Opens a screen and waits until the player closes it.</summary>
    /// <param name="unless">The condition under which the screen isn't needed.</param>
    public Screenplay Show(string screen, IUiData? data = null, BaseCompleteCondition? unless = null)
    {
        var view = UiViewTypes.Get(screen);
        return OnlyIf(
            unless == null ? All() : Not(unless), () => Do(new TimelineShowUIAsset { UiViewType = view, UiData = data }).UntilClosed(view));
    }

    /// <summary>Opens a screen repeatedly until the player has done there what is required.</summary>
    public Screenplay InsistOn(string screen, BaseCompleteCondition result)
    {
        var start = NextStep;
        return Wait(0).Show(screen, unless: result).Do(new TimelineCheckpointAsset
        {
            CompletionConditions = [OrOver(result)], RewindConditions = [Not(result)], RewindUnits = NextStep + 1 - start,
        });
    }

    /// <param name="lines">The keys of the texts.</param>
    public Screenplay Say(Key speaker, params string[] lines)
    {
        var view = HudViews.Stage.DialogScreenViewType;
        DialogPart[] parts = [.. lines.Select(static line => new DialogPart { TranslatedText = new(line, "") })];
        var data = new NpcDialogViewData { Npc = speaker, Dialog = parts, EnableClickOnBackground = true };
        return Do(new TimelineDialogAsset { DialogUiViewType = view, Data = data }).UntilClosed(view);
    }

    /// <summary>
    /// Guides the player until the result is reached. If several cues are needed, the last one is shown, and if none is, the player can do
    /// anything. So the guidance continues from wherever the player goes, and never blocks them.
    /// </summary>
    public Screenplay Lead(string name, BaseCompleteCondition result, params Cue[] cues)
    {
        var start = NextStep;
        var done = OrOver(result);
        // The wait limits the loop to one pass per frame.
        Wait(0);
        foreach (var (index, cue) in cues.Index())
            While(All(cue.IsDue, Not(Any([done, .. cues[(index + 1)..].Select(static later => later.IsDue)]))), cue);
        return Do(new TimelineCheckpointAsset
        {
            CompletionConditions = [done],
            RewindConditions = [Any([.. cues.Select(static cue => cue.IsDue)])],
            RewindUnits = NextStep + 1 - start,
            CausesTrackingEvent = true,
            TrackingEventName = name,
        });
    }

    public SceneObject Build(string name)
    {
        var root = new SceneObject(name);
        var sequence = new SequenceAsset { Tracks = [new TutorialTrackAsset { Clips = _clips }] };
        root.Add(new TutorialServiceLocator { QyvDialogViewType = HudViews.Stage.DialogChatScreenViewType });
        root.Add(new SequencePlayer { Sequence = sequence, UpdateMode = TimeUpdateMode.Manual });
        root.Add<TutorialTimeline>();
        return root;
    }

    private BaseCompleteCondition OrOver(BaseCompleteCondition condition) => isOver == null ? condition : Any(condition, isOver);

    /// <summary>Waits until the screen is closed, and closes it if the cinematic is skipped.</summary>
    private Screenplay UntilClosed(UiViewType view) =>
        Until(new UIClosedCondition(view)).Do(new TimelineShowUIAsset { UiViewType = view, ShowUi = false });

    /// <summary>
    /// Shows a cue as long as the condition is met. Its pointers stay until the following checkpoint, and then its restrictions and its
    /// hint are removed.
    /// </summary>
    private void While(BaseCompleteCondition isCurrent, Cue cue) => OnlyIf(isCurrent, () =>
    {
        Do(new RestrictPlayerObjectInteractionAsset { Data = cue.Rules });
        Do(new TimelineLabelAsset { Message = cue.Hint, Duration = LongestHintSeconds });
        var firstPointer = NextStep;
        Do(cue.Pointers).Do(new TimelineCheckpointAsset { CompletionConditions = [Not(isCurrent)] });
        for (var step = firstPointer; step < NextStep - 1; step++)
            _clips[step] = _clips[step] with { Duration = NextStep - step };
        Do(new RestrictPlayerObjectInteractionAsset(), new TimelineLabelAsset());
    });

    /// <summary>Adds clips that are only played if the condition is met. Otherwise a negative rewind skips them.</summary>
    private Screenplay OnlyIf(BaseCompleteCondition condition, Action write)
    {
        var gate = NextStep;
        Do(new TimelineCheckpointAsset());
        write();
        var checkpoint = new TimelineCheckpointAsset
        {
            CompletionConditions = [condition], RewindConditions = [Not(condition)], RewindUnits = gate + 1 - NextStep,
        };
        _clips[gate] = _clips[gate] with { Asset = checkpoint };
        return this;
    }
}
