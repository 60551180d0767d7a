/*
 * Sets the global outline colour and registers the "Lit" shader under the GUID that the selection
 * service's default reference carries, so both must match.
 */
namespace Pallmere.Content.World;

internal static class SelectionContent
{
    public static void AddTo(ContentBuilder content)
    {
        ShaderGlobals.Values.Set("_OutlineColor", Materials.Outline);
        var shader = new ShaderAssetReference { GUID = "Selection shader" };
        Catalogue.Add(shader.GUID, static () => new Shader("Lit"));
        content.Services.SelectionMaterialService = new SelectionMaterialService { DefaultPoolShader = shader };
    }
}
