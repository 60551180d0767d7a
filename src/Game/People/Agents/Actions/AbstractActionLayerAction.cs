namespace Pallmere.Game.People;

/// <summary>
/// A short step of a character. It writes its request into the data of the movement layer, and ends when the data show the result.
/// </summary>
public abstract class AbstractActionLayerAction
{
    public required ActionLayerData Data { get; init; }

    public ActionResult ActionStatus { get; protected set; }

    protected MovementLayerData Movement => Data.MovementLayer.Data;

    public void Start()
    {
        ActionStatus = ActionResult.InProgress;
        OnStart();
    }

    public void Update() => OnUpdate();

    public void End() => OnEnd();

    public void Abort()
    {
        ActionStatus = ActionResult.Aborted;
        OnEnd();
    }

    protected abstract void OnStart();

    protected virtual void OnUpdate() { }

    protected virtual void OnEnd() { }
}
