namespace Pallmere.Game.People;

/// <summary>Detects characters near its object while its child runs.</summary>
public abstract class BaseCharacterColliderStateChart : BaseStateChart
{
    private Collider? _collider;
    private ColliderTrigger _colliderTrigger = null!;

    public required ColliderDefinition ColliderConfig { get; init; }

    public required BaseStateChart FinalState { get; init; }

    public override void OnSerializedObjectChanged()
    {
        var range = new SceneObject("CharacterRange", SceneObject);
        ColliderConfig.ApplyConfigOnCollider(ref _collider, range);
        _collider!.IsTrigger = true;
        _collider.Enabled = false;
        _colliderTrigger = range.Add<ColliderTrigger>();
    }

    protected abstract void OnStateExit();

    protected abstract void OnCharacterEnteredRange();

    protected abstract void OnCharacterExitedRange();

    protected override void CreateNestedStateChart(
        IStateChartEditor editor, IStateChartStateEditor init, IStateChartStateEditor success, IStateChartStateEditor fail)
    {
        var active = editor.State("CollidersActiveState");
        init.Transition().Target(active);
        active.Entry(EnableCollider);
        active.NestWithResult(FinalState, success, fail);
        active.Exit(DisableCollider);
        active.Exit(OnStateExit);
    }

    protected override void OnCleanupNestingLevel(bool isTerminating) => DisableCollider();

    private void EnableCollider()
    {
        _collider!.Enabled = true;
        _colliderTrigger.OnTriggerEntered += OnCharacterEnteredRange;
        _colliderTrigger.OnTriggerExited += OnCharacterExitedRange;
    }

    private void DisableCollider()
    {
        _colliderTrigger.OnTriggerEntered -= OnCharacterEnteredRange;
        _colliderTrigger.OnTriggerExited -= OnCharacterExitedRange;
        if (_collider.IsAlive())
            _collider.Enabled = false;
    }
}
