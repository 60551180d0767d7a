/*
 * Checks on real pixels that selected and dimmed objects are tinted and others are not. The
 * service gives each box a material for its style, and the view on the camera lays over it the
 * veil whose stencil value matches that style. The script takes one picture while the service runs
 * and one after it has stopped, and both add their colours to the same list.
 */
using Com.Tarvosk.Core.Frontend.AssetReferenceSystem;
using Pallmere.Engine.Assets;
using Pallmere.Shared.Selection;

namespace Pallmere.Game.Tests;

public sealed class SelectionHighlightTests : ScreenStage
{
    [Fact]
    public void Selected_and_dimmed_objects_get_a_veil_of_their_own_until_the_service_stops()
    {
        var seen = new List<string>();
        Catalogue.Add("shader", static () => new Shader("Lit"));
        var service = new SelectionMaterialService { AssetService = Assets, DefaultPoolShader = new ShaderAssetReference { GUID = "shader" } };
        Robot.Play(() => GameHost.Run("Veils", static () => { }, 300, 100), Script);
        // The first three entries are the boxes from left to right while the service runs, the
        // last three the same boxes after Stop.
        Assert.Equal(["red", "white", "blue", "white", "white", "white"], seen);

        IEnumerator Script(Robot robot)
        {
            service.Start();
            // The shader comes through the asset service, so the boxes must wait until the service
            // is ready.
            yield return robot.Until(() => service.IsReady);
            var eye = new SceneObject("Eye").Add(new Camera { OrthographicSize = 1 });
            eye.SceneObject.Add(new SelectionHighlightView
            {
                SelectionMaterialService = service,
                CubeMesh = NewCube(),
                SelectedMaterial = NewVeil(SelectionStyle.Selected, new Color(1, 0, 0)),
                DimmedMaterial = NewVeil(SelectionStyle.Dimmed, new Color(0, 0, 1)),
            });
            // The camera shows 2 units on 100 pixels, so one unit is 50 pixels. The boxes at -2, 0
            // and 2 have their centres at 50, 150 and 250, where Look reads them.
            Add(-2, SelectionStyle.Selected);
            Add(0, SelectionStyle.None);
            Add(2, SelectionStyle.Dimmed);
            yield return Look(robot);
            service.Stop();
            yield return Look(robot);
        }

        IEnumerator Look(Robot robot)
        {
            yield return robot.Frames(2);
            using var picture = Screenshot.Take();
            foreach (var x in new[] { 50, 150, 250 })
            {
                var color = picture.GetPixel(x, 50);
                // A channel must lead by more than 60 to count as a tint, so slight differences
                // from shading still read as white.
                seen.Add(color.Red > color.Blue + 60 ? "red" : color.Blue > color.Red + 60 ? "blue" : "white");
            }
        }

        void Add(float x, SelectionStyle style)
        {
            var place = new SceneObject("Box") { Transform = { Position = new Vector3(x, 0, 5) } };
            var renderer = place.Add(new MeshRenderer { Mesh = NewCube(), Material = new Material() });
            service.UpdateMaterials(new SelectionMaterialRendererWrapper(renderer), style, StencilOperation.Keep);
        }
    }

    private static Mesh NewCube() => new MeshBuilder().Box(default, Vector3.One, Color.White).Build();

    private static Material NewVeil(SelectionStyle style, Color color)
    {
        var veil = new Material("Overlay") { Queue = Material.TransparentQueue, IsTwoSided = true, Color = color };
        // The number of the style is the stencil value that the veil looks for. It must agree with
        // the style given to UpdateMaterials, or the veil misses its box.
        veil.Values.Set(Material.StencilReadProperty, (int)style);
        return veil;
    }
}
