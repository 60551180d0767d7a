namespace Pallmere.Game.Ui;

/// <summary>Finds buttons and counters for code that doesn't know their screen, such as the tutorial and flying goods.</summary>
public interface IUiReferenceService : IBaseService
{
    void RegisterUiReference(UiReferenceKey reference, SceneObject go);
    void UnregisterUiReference(UiReferenceKey reference);
    SceneObject? GetUiReference(UiReferenceKey reference);
    bool HasUiReference(UiReferenceKey reference);
}

public sealed class UiReferenceServiceState : IServiceData
{
    public Dictionary<UiReferenceKey, SceneObject> UiReferenceMap { get; } = new(new UiReferenceKeyComparer());
}

/// <inheritdoc cref="IUiReferenceService"/>
public sealed class UiReferenceService : BaseService<UiReferenceServiceState>, IUiReferenceService
{
    [Install] public IMessageHubService MessageHub = null!;

    /// <summary>Registers an object. If the key exists already, the first object keeps it.</summary>
    public void RegisterUiReference(UiReferenceKey reference, SceneObject go)
    {
        if (State.UiReferenceMap.TryAdd(reference, go))
        {
            MessageHub.Publish(new UiReferenceAddedEvent(reference));
            return;
        }

        var holder = State.UiReferenceMap[reference];
        PallmereCoreLogger.Error(
            $"Cannot add UI reference of: {go.ScenePath} for key '{reference.ZoneType}', because it was already added by: {holder.ScenePath}", go);
    }

    public void UnregisterUiReference(UiReferenceKey reference) => State.UiReferenceMap.Remove(reference);

    public SceneObject? GetUiReference(UiReferenceKey reference) => State.UiReferenceMap.GetValueOrDefault(reference);

    public bool HasUiReference(UiReferenceKey reference) => State.UiReferenceMap.ContainsKey(reference);
}
