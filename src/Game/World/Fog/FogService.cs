/*
 * Subscribes when the service starts and, for a discovered group, asks the fog of the loaded world
 * to lift it gradually rather than at once.
 */
namespace Pallmere.Game.World;

/// <inheritdoc cref="IFogService"/>
public sealed class FogService : BaseService, IFogService
{
    [Install] public IMessageHubService MessageHub = null!;
    [Install] public IGameWorldReferenceService GameWorldReferenceService = null!;

    protected override void StartService() => MessageHub.Subscribe<UnveilGroupDiscoveredEvent>(OnUnveilGroupDiscovered, this);

    protected override void StopService() => MessageHub.UnsubscribeAll(this);

    // Fog that hasn't been created yet leaves these areas out anyway.
    private void OnUnveilGroupDiscovered(UnveilGroupDiscoveredEvent message)
    {
        // A message that arrives before the stage prefabs are loaded is dropped, not queued.
        if (GameWorldReferenceService.AreStagePrefabsLoaded)
            GameWorldReferenceService.Fog?.UnveilGroups(message.Groups, immediately: false);
    }
}
