namespace Pallmere.Game.Farm;

public sealed class StorageServiceBuildingViewDataProvider : AbstractServiceBuildingViewDataProvider
{
    public required WorldObjectComponent WorldObjectComponent { get; init; }

    public override IUiData GetUiData() => new StorageInitialData(WorldObjectComponent.ZoneType);
}
