/*
 * Creates the configured tools under an attachment object and registers them by type in the
 * caller's dictionary. Each type may occur only once, because Add throws on a duplicate key.
 */
namespace Pallmere.Game.People;

public sealed class CharacterToolsConfig : ConfiguredAsset
{
    public readonly record struct ToolConfiguration(Key ToolType, Template? Prefab);

    public required IReadOnlyList<ToolConfiguration> Tools { get; init; }

    /// <summary>Creates the tools, which are all hidden at first.</summary>
    public void InstantiateTools(SceneObject toolAttachment, int layer, Dictionary<Key, SceneObject> result)
    {
        foreach (var (type, prefab) in Tools)
        {
            // A tool without a prefab gets no entry in the result, so a lookup by its type can
            // fail.
            if (prefab?.Instantiate(toolAttachment) is not { } tool)
                continue;
            tool.SetLayerOfSubtree(layer);
            tool.ActiveSelf = false;
            // The local transform is reset so that the tool sits exactly on the attachment,
            // whatever its prefab says.
            tool.Transform.LocalPosition = default;
            tool.Transform.LocalRotation = Quaternion.Identity;
            tool.Transform.LocalScale = Vector3.One;
            result.Add(type, tool);
        }
    }
}
