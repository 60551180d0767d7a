namespace Pallmere.Game.Story;

/// <param name="Duration">Seconds; 0 for the usual two.</param>
public readonly record struct HintChangedEvent(string Message, float Duration = 0) : IMessage;

/// <summary>One line of advice that goes by itself.</summary>
public sealed class TutorialHintView : GameUiView
{
    private const float UsualSeconds = 2;
    private const float RefusalSwelling = 0.06f;

    [Install] public ITimedTaskService TimedTaskService = null!;

    [UiRef] public Label Message = null!;
    [UiRef] private readonly SceneObject _plate = null!;

    private TimedTask _hideTutorialTask;

    protected override void OnOpenedView()
    {
        MessageHub.Subscribe<HintChangedEvent>(OnTutorialHintChanged, this);
        MessageHub.Subscribe<InputRefusedEvent>(_ => UiHelperUtils.PunchScaleFeedback(_plate.Transform, RefusalSwelling), this);
    }

    private void OnTutorialHintChanged(HintChangedEvent hint)
    {
        Show(hint.Message);
        TimedTaskService.RemoveTask(ref _hideTutorialTask);
        _hideTutorialTask = TimedTaskService.AddTask(hint.Duration > 0 ? hint.Duration : UsualSeconds, OnRemoveTutorialHint);
    }

    private void OnRemoveTutorialHint(TimedTask task)
    {
        if (this.IsAlive())
            Show("");
    }

    private void Show(string text)
    {
        Message.Text = text;
        _plate.ActiveSelf = text != "";
    }
}
