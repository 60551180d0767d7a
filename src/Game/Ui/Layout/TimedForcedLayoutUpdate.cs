namespace Pallmere.Game.Ui;

/// <summary>Lays an element out again at regular intervals while it is switched on.</summary>
[Spare]
public sealed class TimedForcedLayoutUpdate : Component
{
    [UiRef(Own = true)] public Rectangle Target = null!;
    public float Delay = 0.5f;

    private Routine? _routine;

    protected override void OnEnabled() => _routine = StartRoutine(Rebuild());

    protected override void OnDisabled() => StopRoutine(_routine);

    private IEnumerator Rebuild()
    {
        while (true)
        {
            LayoutQueue.RebuildNow(Target);
            yield return new WaitForSeconds(Delay);
        }
    }
}
