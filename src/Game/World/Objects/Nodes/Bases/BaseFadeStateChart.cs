namespace Pallmere.Game.World;

/// <summary>A node that changes the opacity of the loaded view.</summary>
public abstract class BaseFadeStateChart : BaseChoiceStateChart
{
    private FadeObjectView? _fadeObjectView;

    [Install] public IStageLoadingService StageLoadingService = null!;

    /// <summary>The durations of the fade. Without them the view appears and disappears at once.</summary>
    public FadeObjectStateChartConfig? Config { get; init; }

    /// <summary>Whether the view has begun to fade in. The value is kept after the node's run, so that nothing fades in twice.</summary>
    protected bool IsFullyVisible { get; private set; }

    protected void SetOpacity(float opacity) => InitView()?.SetOpacity(opacity);

    protected IStateChartStateEditor AddFadeIn(
        IStateChartEditor editor, BaseStateChart child, IStateChartStateEditor success, IStateChartStateEditor fail)
    {
        var visible = editor.State("FullyVisibleState");
        visible.Entry(FadeIn);
        return visible.NestWithResult(child, success, fail);
    }

    protected IStateChartStateEditor AddFadeOut(
        IStateChartEditor editor, BaseStateChart child, IStateChartStateEditor success, IStateChartStateEditor fail)
    {
        var fading = editor.State("FadingOutState");
        var faded = editor.State("FadedOutState");
        fading.Do(FadeOut);
        fading.Transition().Target(faded);
        faded.NestWithResult(child, success, fail);
        faded.Event<WorldObjectRemovedEvent>(IsCorrectEntity).Target(success);
        return fading;
    }

    private FadeObjectView? InitView()
    {
        if (!_fadeObjectView.IsAlive() && (_fadeObjectView = WorldObject.LoadedView?.Get<FadeObjectView>()) == null)
            CoreLogger.Warning($"FadeObjectView not found on {WorldObject.LoadedView?.Name}.");
        return _fadeObjectView;
    }

    private void FadeOpacityTo(float endOpacity, float duration, Action? callback)
    {
        // A fade that has just begun hasn't changed the opacity yet.
        InitView()?.StopFading();
        if (_fadeObjectView is { } view && Math.Abs(view.GetOpacity() - endOpacity) >= 1e-6f)
            view.FadeOpacityTo(endOpacity, duration, callback);
        else
            callback?.Invoke();
    }

    private void FadeIn()
    {
        if (IsFullyVisible)
            return;
        IsFullyVisible = true;
        if (Config is { FadeToFullyVisibleDuration: > 0 } && !StageLoadingService.IsStageLoading())
            FadeOpacityTo(1, Config.FadeToFullyVisibleDuration, null);
        else
            SetOpacity(1);
    }

    private void FadeOut(IStateChartDoActivity activity)
    {
        IsFullyVisible = false;
        FadeOpacityTo(0, Config?.FadeOutDuration ?? 0, () => activity.Complete());
    }
}
