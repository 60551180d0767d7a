namespace Game.Services.Asset;

/// <summary>Whom to tell how a load ended. A state that waits for it goes on in either case.</summary>
public sealed class LoadOperation<TType>(Action<TType?>? onLoaded, Action? onFailed, IStateChartDoActivity? activity)
    where TType : class
{
    /// <summary>Null when nobody is to be told: then the provider logs what can't be loaded.</summary>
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
