using Game.Utils;
using Modules.ZoneSimulation.Actions.Quests;

namespace Pallmere.Game.Story;

/// <summary>A small button for one quest. It shows the next goal, and hands the quest in when all goals are complete.</summary>
public sealed class QuestShortcutButton : Component, IPoolEntity, IStateChartSetup
{
    [UiRef] public UiDynamicReferenceComponent ReferenceComponent = null!;
    [UiRef] public Button Button = null!;
    [UiRef] public SceneObject Arrow = null!;
    public UiViewType QuestInfoTooltip = null!;
    public Vector2 TooltipOffset = new(0, -200);
    public float GoalsCompleteWaitTime = 0.5f;
    public float FinishAnimationWaitTime = 0.15f;

    [Install] private readonly IInfoService _infoService = null!;
    [Install] private readonly IMessageHubService _messageHub = null!;
    [Install] private readonly ITimedTaskService _timedTaskService = null!;
    [UiRef] private readonly Animator _animator = null!;
    [UiRef] private readonly SceneObject _tick = null!;
    [UiRef] private readonly ZoneTypeImage _conditionIcon = null!;

    private readonly IStateChartEvent _onButtonClickedEvent = StateChartFactory.CreateEvent("OnButtonClickedEvent");
    private readonly IStateChartEvent _activeQuestUpdatedEvent = StateChartFactory.CreateEvent("ActiveQuestUpdatedEvent");
    private readonly IStateChartEvent _viewDisabledEvent = StateChartFactory.CreateEvent("ViewDisabledEvent");
    private IStateChart _statemachine = null!;
    private Action<QuestShortcutButton>? _readyToReleaseAction;
    private AnimationStates _animationState;
    private TimedTask _arrowTask;

    private enum AnimationStates
    {
        Active = 1,
        Claimable = 2,
        Finished = 3,
    }

    public EntityId ActiveQuest { get; private set; }

    private IZoneQuestsInfo Quests => _infoService.Player.QuestsInfo;

    public void Setup(EntityId activeQuest, Action<QuestShortcutButton>? readyToRelease)
    {
        ActiveQuest = activeQuest;
        _readyToReleaseAction = readyToRelease;
        UpdateUiReference();
    }

    public void UpdateState() => _statemachine.TriggerDelayed(_activeQuestUpdatedEvent);

    /// <param name="duration">The duration in seconds, or 0 for no end.</param>
    public void ShowGuidanceArrow(float duration)
    {
        HideArrow();
        Arrow.ActiveSelf = true;
        if (duration > 0)
            _arrowTask = _timedTaskService.AddTask(duration, _ => HideArrow());
    }

    /// <summary>Shows the next goal, as a click on the button does.</summary>
    public void ShowGoal() => _messageHub.Publish(new ShowTooltipAction(
        QuestInfoTooltip, new TooltipData(ActiveQuest, Key.None, (Rectangle)Transform, TooltipOffset, PointerId: 0, Persistent: true)));

    public bool IsPlayingFinishAnimation() => _animationState == AnimationStates.Finished;

    public void OnSpawn()
    {
        // The button may have been returned to its pool while its previous quest was ending.
        _statemachine?.Trigger(_viewDisabledEvent);
        ActiveQuest = EntityId.Invalid;
        _animationState = default;
        SceneObject.ActiveSelf = true;
    }

    public void OnDespawn()
    {
        HideArrow();
        SceneObject.ActiveSelf = false;
    }

    public void SetupStateChart(IStateChartEditor editor)
    {
        var active = editor.State("ViewActive");
        var release = editor.State("ReadyToRelease");
        var final = editor.Final();
        editor.Initial().Transition().Target(active);
        active.Nest(SetupViewStateChart);
        active.Event(_viewDisabledEvent).Target(final);
        active.Transition().Target(release);
        release.Entry(() => _readyToReleaseAction?.Invoke(this));
        release.Transition().Target(final);
    }

    protected override void OnCreated()
    {
        _statemachine = StateChartFactory.Create(SetupStateChart);
        Button.Clicked.Add(() => _statemachine.Trigger(_onButtonClickedEvent));
    }

    protected override void OnEnabled()
    {
        if (!IsPlayingFinishAnimation())
            _statemachine.Start();
        if (ActiveQuest.IsValid)
            UpdateUiReference();
    }

    protected override void OnDisabled()
    {
        if (!IsPlayingFinishAnimation())
            _statemachine.Trigger(_viewDisabledEvent);
    }

    private void SetupViewStateChart(IStateChartEditor editor)
    {
        var noQuest = editor.State("NoQuestState");
        var allMet = editor.State("AllConditionsMetState");
        var running = editor.State("QuestActiveState");
        var areMet = editor.Choice("AreConditionsMetChoice");
        var hasQuest = editor.Choice("HasQuestChoice");
        var finish = editor.State("FinishActiveQuestState");

        editor.Initial().Transition().Target(hasQuest);
        hasQuest.Transition().Condition(HasQuest).Target(areMet);
        hasQuest.Transition().Target(noQuest);
        areMet.Transition().Condition(() => Quests.AreAllConditionsMet(ActiveQuest)).Target(allMet);
        areMet.Transition().Target(running);
        foreach (var state in new[] { noQuest, running, allMet })
        {
            state.Entry(() => Button.SceneObject.ActiveSelf = state != noQuest);
            state.Event(_activeQuestUpdatedEvent).Target(hasQuest);
        }

        running.Entry(() => Show(AnimationStates.Active, GetGoals().Find(goal => !Quests.IsConditionMet(goal))));
        running.Event(_onButtonClickedEvent).Effect(ShowGoal);
        allMet.Entry(() => Show(AnimationStates.Claimable, GetGoals().LastOrDefault()));
        allMet.TransitionDelayed(finish, GoalsCompleteWaitTime);
        finish.Entry(FinishQuest);
        finish.TransitionDelayed(editor.Final(), FinishAnimationWaitTime);
    }

    private bool HasQuest() => ActiveQuest.IsValid && Quests.IsQuestStarted(ActiveQuest) && !Quests.IsQuestCompleted(ActiveQuest);

    private List<EntityId> GetGoals() => Quests.GetAllConditionsOfQuest(ActiveQuest, sorted: true);

    private void Show(AnimationStates state, EntityId goal = default)
    {
        _animationState = state;
        _tick.ActiveSelf = state != AnimationStates.Active;
        _animator.SetInteger("State", (int)state);
        if (goal.IsValid)
            _conditionIcon.Show(Quests.GetConditionInfo(goal).GetIconInfo(goal));
    }

    private void FinishQuest()
    {
        HideArrow();
        Show(AnimationStates.Finished);
        if (HasQuest())
            _messageHub.Publish(new ZoneCompleteQuestAction { Quest = ActiveQuest });
    }

    private void HideArrow()
    {
        if (_arrowTask.IsValid)
            _timedTaskService.RemoveTask(ref _arrowTask);
        Arrow.ActiveSelf = false;
    }

    private void UpdateUiReference() =>
        ReferenceComponent.Reference = new UiReferenceKey(Key.UI_Qyv_QuestShortcutButton, ActiveQuest, Key.None);
}
