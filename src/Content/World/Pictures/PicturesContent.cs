namespace Pallmere.Content.World;

/// <summary>
/// Adds the photo studio, and defines how each type is shown: people only to the chest, and everything else complete and from above.
/// </summary>
internal static class PicturesContent
{
    private static readonly Color Ink = Color.Lerp(Palette.Furrow, Palette.Coal, 0.35f);

    public static void AddTo(ContentBuilder content)
    {
        var rig = new PrefabAssetReference { GUID = "Pictures/Studio" };
        Catalogue.Add(rig.GUID, static () => new Template(Studio));
        content.Services.TextureGenerationService = new TextureGenerationService { RenderToTextureRig = rig };

        var groups = DesignDocuments.KeyMapping.GroupEntries;
        var people = groups.Single(static entry => entry.ZoneType == ZoneTypeNames.Group.NPC).Keys.Append(Key.PlayerCharacter).ToHashSet();
        foreach (var type in groups.Single(static entry => entry.ZoneType == ZoneTypeNames.Group.GenerateTexture).Keys)
        {
            content.Assets.Add<TextureGenerationConfig,
                Key>(AssetCategory.TextureGenerationConfig, type, people.Contains(type) ? Bust : Whole);
        }
    }

    private static TextureGenerationConfig Bust() => Sitting(new Vector3(0, 165, 0), share: 0.5f);

    /// <summary>Shows an object as the player sees it on the farm.</summary>
    private static TextureGenerationConfig Whole() =>
        Sitting((Rotation.Euler(-24, 0, 0) * Rotation.Euler(0, -HomeLand.Heading, 0)).ToEuler(), share: 1);

    private static TextureGenerationConfig Sitting(Vector3 turn, float share) => new()
    {
        Width = 320, Height = 320, OutlineWidth = 5, OutlineColor = Ink,
        ModelPosition = new Vector3(0, 0, 20), ModelRotation = turn, FramedShare = share, AnimationTime = 0.4f,
    };

    // Creates the studio on the layer of the screens, which the world's cameras don't draw.
    private static SceneObject Studio()
    {
        var studio = new SceneObject("Photo studio") { Transform = { LocalPosition = new Vector3(0, -100, 0) } };
        var camera = new SceneObject("Camera", studio).Add(new Camera
        {
            Enabled = false, Background = Color.Clear, ShowsShadows = false, CullingMask = Layers.Everything, FieldOfView = 16, Far = 120,
        });
        studio.Add(new RenderToTextureComponent
        {
            CaptureCamera = camera,
            Light = new SceneObject("Light", studio).Add(new Light { Enabled = false }),
            ModelLoader = new SceneObject("Model", studio).Add<ZoneType3dUI>(),
            OutlineEffect = camera.SceneObject.Add<OutlineEffectComponent>(),
            MultiSampleFactor = 2,
        });
        studio.SetLayerOfSubtree(Layers.UI);
        return studio;
    }
}
