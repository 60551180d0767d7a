/*
 * Holds what AssetService keeps between calls; the provider and the database stay null until
 * SetAssetProviderAndContainer sets them.
 */
using Com.Tarvosk.Core.Frontend.AssetService;

namespace Game.Services.Asset;

public sealed class AssetServiceState : IServiceData
{
    /// <summary>
    /// The key is the type that was asked for, and a null value records a load that ended with
    /// null.
    /// </summary>
    public Dictionary<Type, object?> ConfiguredAssetsCache { get; } = [];

    public IAssetProvider? AssetProvider { get; set; }

    public IGameAssetDatabase? GameAssetDatabase { get; set; }

    public ITextureGenerationService? TextureGenerationService { get; set; }
}
