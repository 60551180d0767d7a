/*
 * Displays tutorial advice on a plate and takes it away after a time. A HintChangedEvent sets the
 * text and starts a hide task, whose handle is kept so that the next hint can cancel it. An
 * InputRefusedEvent makes a visible plate swell with a sound.
 */
namespace Pallmere.Game.Story;

/// <param name="Duration">The duration in seconds, or 0 for the default of two seconds.</param>
public readonly record struct HintChangedEvent(string Message, float Duration = 0) : IMessage;

/// <summary>Shows one line of advice, which disappears by itself.</summary>
public sealed class TutorialHintView : GameUiView
{
    private const float UsualSeconds = 2;
    private const float RefusalSwelling = 0.15f;
    private const float RefusalSeconds = 0.5f;

    [Install] public ITimedTaskService TimedTaskService = null!;

    [UiRef] public Label Message = null!;
    [UiRef] public Rectangle Plate = null!;

    private TimedTask _hideTutorialTask;

    protected override void OnOpenedView()
    {
        MessageHub.Subscribe<HintChangedEvent>(OnTutorialHintChanged, this);
        MessageHub.Subscribe<InputRefusedEvent>(_ => InsistOnHint(), this);
    }

    private void OnTutorialHintChanged(HintChangedEvent hint)
    {
        Show(hint.Message);
        // The task of the previous hint would otherwise clear this one early: a default hint from
        // 0 s would remove one shown at 1.5 s after half a second.
        TimedTaskService.RemoveTask(ref _hideTutorialTask);
        _hideTutorialTask = TimedTaskService.AddTask(hint.Duration > 0 ? hint.Duration : UsualSeconds, OnRemoveTutorialHint);
    }

    /// <summary>Shows the hint again when the player clicks something that the tutorial forbids.</summary>
    private void InsistOnHint()
    {
        if (!Plate.SceneObject.ActiveSelf)
            return;
        // A refusal during the last swelling interrupts it part-way, so the scale returns to one
        // before the next begins.
        Tween.KillAll(Plate.SceneObject);
        Plate.LocalScale = Vector3.One;
        Plate.PunchScale(new Vector3(RefusalSwelling), RefusalSeconds, 2, 0.2f).Play();
        AudioService.PlayAudioByName("DragItemFail", 0, AudioChannel.Effects);
    }

    private void OnRemoveTutorialHint(TimedTask task)
    {
        if (this.IsAlive())
            Show("");
    }

    /// <summary>
    /// Empty text hides the plate, which is how a hint ends.
    /// </summary>
    private void Show(string text)
    {
        Message.Text = text;
        Plate.SceneObject.ActiveSelf = text != "";
    }
}
