namespace Game.Services.Asset;

/// <summary>Reports the end of a load to its caller. A state that waits for the load continues in either case.</summary>
public sealed class LoadOperation<TType>(Action<TType?>? onLoaded, Action? onFailed, IStateChartDoActivity? activity)
    where TType : class
{
    /// <summary>Null when nobody handles the failure, in which case the provider logs it.</summary>
    public Action? FailureCallback => onFailed == null && activity == null ? null : OnFailed;

    public void OnFinish(TType? result)
    {
        onLoaded?.Invoke(result);
        activity?.Complete();
    }

    public void OnFailed()
    {
        onFailed?.Invoke();
        activity?.Complete();
    }
}
