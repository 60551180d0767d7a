namespace Pallmere.Game.Story;

/// <summary>Shows a goal in one short line, with a button that leads the player to it.</summary>
public sealed class QuestConditionInfoView : Component
{
    [Install] private readonly IInfoService _infoService = null!;
    [Install] private readonly ITimeProvider _timeService = null!;
    [UiRef] private readonly ZoneTypeImage _icon = null!;
    [UiRef] private readonly Label _amount = null!;
    [UiRef] private readonly Button _guidanceButton = null!;

    private EntityId _conditionId;
    private Action<EntityId>? _guidanceButtonAction;

    public void SetView(EntityId conditionId, Action<EntityId>? guidanceButtonAction)
    {
        _conditionId = conditionId;
        _guidanceButtonAction = guidanceButtonAction;
        var goal = QuestGoalModel.Of(conditionId, _infoService.Player.QuestsInfo, _timeService.GetDateTimeNow());
        _amount.Text = goal.Progress;
        _guidanceButton.SceneObject.ActiveSelf = !goal.IsMet;
        _icon.Show(goal.Icon);
    }

    public void StartGuidance() => _guidanceButtonAction?.Invoke(_conditionId);

    protected override void OnCreated() => _guidanceButton.Clicked.Add(StartGuidance);
}
