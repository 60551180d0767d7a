namespace Pallmere.Game.Ui;

/// <summary>Lays out elements once in a frame, however often screens ask for it.</summary>
public interface IUiRebuildService
{
    void Register(LayoutGroup layoutGroup);
    void Register(IReadOnlyList<LayoutGroup> layoutGroups);
}

public sealed class UiRebuildServiceState : IServiceData
{
    public HashSet<LayoutGroup> RegisteredLayoutComponents { get; } = [];
}

/// <inheritdoc cref="IUiRebuildService"/>
public sealed class UiRebuildService : BaseService<UiRebuildServiceState>, IUiRebuildService
{
    [Install] public ITickProvider TickProvider = null!;
    [Install] public IMessageHubService MessageHub = null!;

    public void Register(LayoutGroup layoutGroup) => State.RegisteredLayoutComponents.Add(layoutGroup);

    public void Register(IReadOnlyList<LayoutGroup> layoutGroups)
    {
        foreach (var group in layoutGroups)
            Register(group);
    }

    protected override void StartService() =>
        TickProvider.Subscribe(OnLateUpdate, SubscriptionOrigin.Zone, TriggerType.OncePerLateUpdate);

    protected override void StopService() => TickProvider.Unsubscribe(OnLateUpdate, TriggerType.OncePerLateUpdate);

    private void OnLateUpdate(float deltaTime)
    {
        var registered = State.RegisteredLayoutComponents;
        if (registered.Count == 0)
            return;
        // Elements whose size changes may ask for another layout, which waits for the next frame.
        LayoutGroup[] groups = [.. registered];
        foreach (var group in groups)
        {
            if (group.IsAlive() && group.SceneObject.IsAlive())
                LayoutQueue.RebuildNow(group.Rectangle);
        }

        registered.ExceptWith(groups);
        MessageHub.PublishDeferred(new ForceRebuildLayoutExecuted());
    }

    /// <summary>Published when all registered layouts are final.</summary>
    public readonly record struct ForceRebuildLayoutExecuted : IMessage;
}
