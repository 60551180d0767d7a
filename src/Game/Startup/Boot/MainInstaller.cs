namespace Pallmere.Game.Startup;

/// <summary>All services of the game, with their settings.</summary>
public sealed class MainInstaller : ConfiguredAsset
{
    public required MessageHub MessageHub { get; init; }
    public required AssetService AssetService { get; init; }
    public required AudioService AudioService { get; init; }
    public required CoroutineService CoroutineService { get; init; }
    public required TickProvider TickProvider { get; init; }
    public required NetworkConfig NetworkConfig { get; init; }
    public required LocalPersistenceService LocalPersistenceService { get; init; }
    public required FilePersistenceService FilePersistenceService { get; init; }
    public required FallbackFontLoaderService FallbackFontLoaderService { get; init; }
    public required LocalizationServiceWrapper LocalizationServiceWrapper { get; init; }
    public required UiServiceWrapper UiServiceWrapper { get; init; }
    public required UiRebuildService UiRebuildService { get; init; }
    public required UiReferenceService UiReferenceService { get; init; }
    public required InputConfigConfiguredAsset InputConfig { get; init; }
    public required ScreenSounds ScreenSounds { get; init; }

    /// <summary>The service of this class, for components that templates make.</summary>
    public object? Find(Type type) => GetType().GetProperties().FirstOrDefault(member => member.PropertyType.IsAssignableTo(type))?.GetValue(this);
}
