using Com.Tarvosk.Core.Frontend.AssetReferenceSystem;
using Game.Shared;
using Pallmere.Engine.Assets;

namespace Pallmere.Content;

/// <summary>Everything that the game loads by what it shows. A line here is all that a new asset needs.</summary>
internal static class Assets
{
    public static ShaderAssetReference SelectionShader { get; } = new() { GUID = "Selection shader" };

    public static void Add()
    {
        Catalogue.Add(SelectionShader.GUID!, static () => new Shader("Lit"));
        var assets = new AssetList();
        assets.Add(
            AssetCategory.SingletonConfiguredAssets, ConfiguredAssets.GENERATED_ViewGameDesignDataContainer,
            static () => new ViewGameDesignDataContainer());

        ItemIcons.AddTo(assets);

        var database = assets.CreateDatabase();
        BuiltInResources.Add(GameAssetDatabase.ResourceName, () => database);
    }
}
