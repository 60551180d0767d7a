namespace Pallmere.Game.Player;

public abstract class AbstractCheatParameterWidget : Component
{
    private CheatParametersGetDataDelegate? _getData;

    /// <summary>Returns the value for the cheat, or null while there is no valid one.</summary>
    public abstract object? GetCheatParameterValue();

    public void Activate(CheatParametersGetDataDelegate? getData)
    {
        _getData = getData;
        Fetch();
    }

    protected virtual void Fetch() { }

    protected void GetData<T>(Action<T?> show, object? parameter = null)
        where T : class => _getData?.Invoke(parameter, data => show((T?)data));
}
