/*
 * Runs a list of dialogs as a state chart. It waits for the character's model, then types one text
 * after another and closes itself after the last. Update passes the Escape key to the chart and
 * drives the typewriter, whose finish callback completes the typing state. The continue event
 * leaves that state early, and in the finished state it moves on to the next dialog. The data has
 * to be set before the view opens, because the chart reads the dialogs from it.
 */
namespace Pallmere.Game.Story;

/// <summary>
/// A dialog between the avatar and a character. A click or the Escape key first completes the current text and then shows the next
/// one.
/// </summary>
public sealed class IntroDialogView : StateChartGameUiView, IUpdate
{
    private readonly IStateChartEvent _dialogContinueEvent = StateChartFactory.CreateEvent("evDialogContinue");

    [Install] public IInfoService InfoService = null!;
    [Install] public ITickProvider TickProvider = null!;

    [UiRef] public Button ButtonContinue = null!;
    [UiRef] public Animator NpcDialogAnimation = null!;
    [UiRef] public Animator PlayerDialogAnimation = null!;
    [UiRef] public Label NpcNameText = null!;
    [UiRef] public Label PlayerNameText = null!;
    [UiRef] public Label NpcDialogText = null!;
    [UiRef] public Label PlayerDialogText = null!;
    [UiRef] public ZoneType3dUI NpcAnimator = null!;
    [UiRef] public PlayerVisualizationView PlayerAnimator = null!;
    /// <summary>
    /// Only the initial speed of each text, as a speed tag in the text replaces it from its
    /// position onwards.
    /// </summary>
    public int CharactersPerSecondAnimationSpeed = 45;

    private DialogDefinition[] _dialogs = [];
    private DialogueVertexAnimator? _typewriter;
    private int _nextDialog;

    /// <summary>
    /// The dialog being shown. It must not be read once the index has reached the end of the array.
    /// </summary>
    private DialogDefinition Line => _dialogs[_nextDialog];

    public override void SetInitialData(IUiData? data)
    {
        (var npc, _dialogs) = (UiData)data!;
        NpcNameText.Text = Loca.GetText(UiLoca.LocaName(npc));
        PlayerNameText.Text = InfoService.Player.Customization.CharacterName;
        PlayerAnimator.OpenView(InfoService.Player.Customization.Customization);
        NpcAnimator.ZoneType = npc;
    }

    // The key is read here, because the HUD ignores the back key during a cinematic.
    public void Update()
    {
        foreach (ref readonly var input in InputQueue.Current)
        {
            if (input is { Kind: InputKind.KeyDown, Key: KeyCode.Escape, IsRepeat: false })
                TriggerDialogContinue();
        }

        _typewriter?.Step(Time.SinceStart);
    }

    protected override void OnViewLoaded() => ButtonContinue.Clicked.Add(TriggerDialogContinue);

    protected override void OnOpeningView()
    {
        _nextDialog = 0;
        base.OnOpeningView();
    }

    /// <summary>
    /// Without the typewriter, Update no longer advances the text, so its finish callback can't
    /// come after closing.
    /// </summary>
    protected override void OnClosingView() => _typewriter = null;

    protected override void SetupGameUiStateChart(IStateChartEditor editor)
    {
        var load = editor.State("LoadNpc");
        var choice = editor.Choice("EndOfDialogChoice");
        var typing = editor.State("DialogAnimation");
        var typed = editor.State("DialogFinished");
        var close = editor.State("CloseScreen");

        editor.Initial().Transition().Target(load);
        // The texts are set after the screen has begun to open.
        load.Do(activity => TickProvider.TriggerDelayed(() => LoadNpc(activity)));
        load.Transition().Target(choice);
        // This is checked before typing and after each dialog. With two dialogs, the indices 0 and
        // 1 are typed and 2 closes the screen, and an empty array closes it at once.
        choice.Transition().Condition(() => _nextDialog >= _dialogs.Length).Target(close);
        choice.Transition().Target(typing);
        typing.Do(StartDialogAnimation);
        // After a click, this makes the next Step show the whole text. If the text ended by
        // itself, the typewriter has already cleared its flag and nothing happens.
        typing.Exit(() => _typewriter?.SkipToEndOfCurrentMessage());
        typing.Event(_dialogContinueEvent).Target(typed);
        typing.Transition().Target(typed);
        // The exit action runs before the effect of the transition, so Line is still the dialog
        // that was just read. After the last increment the index would be out of range.
        typed.Exit(() => ShowSpeaker(Line with { AnimationActivity = 0, AnimationVariant = 0 }, isSpeaking: false));
        typed.Event(_dialogContinueEvent).Effect(() => _nextDialog++).Target(choice);
        close.Entry(() => TickProvider.TriggerDelayed(CloseView));
    }

    private void LoadNpc(IStateChartDoActivity activity)
    {
        // A model that is already loaded doesn't need the callback, so that case completes
        // directly. Complete removes the callback first, so it can't run a second time for this
        // activity.
        NpcAnimator.ModelLoadedCallback = Complete;
        if (NpcAnimator.IsLoaded)
            Complete();

        void Complete()
        {
            NpcAnimator.ModelLoadedCallback = null;
            if (IsOpen)
                activity.Complete();
        }
    }

    private void TriggerDialogContinue()
    {
        if (IsOpen)
            Statemachine.Trigger(_dialogContinueEvent);
    }

    private void StartDialogAnimation(IStateChartDoActivity activity)
    {
        ShowSpeaker(Line, isSpeaking: true);
        // Both tags are at position 0, so the first letter waits a quarter of a second. A pause or
        // speed tag at the very beginning of the text comes later in the list and replaces these
        // values instead of adding to them.
        var commands = DialogueUtility.ProcessInputString(
            $"<sp:{CharactersPerSecondAnimationSpeed}><p:short>{Loca.GetText(Line.Dialog)}", out var text);
        _typewriter = new DialogueVertexAnimator(Line.IsPlayer ? PlayerDialogText : NpcDialogText);
        _typewriter.AnimateTextIn(commands, text, Time.SinceStart, () => activity.Complete());
    }

    /// <summary>
    /// Only the side of the given speaker changes, so the other figure and its text stay as they
    /// are.
    /// </summary>
    private void ShowSpeaker(DialogDefinition line, bool isSpeaking)
    {
        (line.IsPlayer ? PlayerDialogAnimation : NpcDialogAnimation).SetBool("IsVisible", isSpeaking);
        if (line.IsPlayer)
        {
            PlayerAnimator.TriggerActivity(line.AnimationActivity);
            PlayerAnimator.TriggerVariant(line.AnimationVariant);
        }
        else
        {
            NpcAnimator.TriggerActivity(line.AnimationActivity);
            NpcAnimator.TriggerVariant(line.AnimationVariant);
        }
    }

    /// <param name="Dialog">The key of the text.</param>
    public readonly record struct DialogDefinition(bool IsPlayer, string Dialog, int AnimationActivity = 0, int AnimationVariant = 0);

    public sealed record UiData(Key Npc, DialogDefinition[] Dialogs) : IUiData;
}
