namespace Pallmere.Game.Social;

/// <summary>A tab of the screen. It asks the server whenever it is opened.</summary>
public abstract class GuildOverviewTab : Component
{
    [Install] public IInfoService InfoService = null!;

    [UiRef] public GuildListView List = null!;

    private int _loadings;

    protected GuildOverviewPresenter Screen { get; private set; } = null!;

    protected IGuildInfo Guild => InfoService.Server.GuildInfo;

    protected int PlayerId => InfoService.Server.PlayerInfo.PlayerId;

    public virtual void OnLoaded(GuildOverviewPresenter screen) => Screen = screen;

    public virtual void Enter()
    {
        SceneObject.ActiveSelf = true;
        Load();
    }

    public virtual void Leave()
    {
        _loadings++;
        SceneObject.ActiveSelf = false;
    }

    protected void Load()
    {
        _loadings++;
        List.InitAsLoading();
        RequestData();
    }

    protected abstract void RequestData();

    /// <summary>Wraps a callback so that its answer is ignored if the tab has been left or has sent a newer request.</summary>
    protected Action<T> WhileWanted<T>(Action<T> take)
    {
        var loading = _loadings;
        return answer =>
        {
            if (loading == _loadings && this.IsAlive())
                take(answer);
        };
    }
}
