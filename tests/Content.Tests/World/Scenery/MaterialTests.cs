using Pallmere.Engine.Device;
using Pallmere.Engine.Rendering;
using SkiaSharp;

namespace Pallmere.Content.Tests;

public class MaterialTests
{
    [Fact]
    public void Every_state_of_a_building_square_has_its_own_colour()
    {
        // The states are invisible, usable, immovable, blocked, selected, conflicted and preferred.
        byte[] states = [0, 1, 3, 4, 7, 9, 10];
        var colors = new List<SKColor>();
        Robot.Play(() => GameHost.Run("Grid", SetStage, 350, 50), Script);
        Assert.Equal(Color.White.ToBytes(), (uint)colors[0] | 0xff000000);
        Assert.Equal(states.Length, colors.Distinct().Count());

        void SetStage()
        {
            new SceneObject("Eye").Add(new Camera { OrthographicSize = 0.5f, Near = -5, Background = Color.White });
            var grid = new SceneObject("Grid").Add(new MeshRenderer());
            var left = states.Length / -2f;
            var right = states.Length / 2f;
            grid.Mesh = grid.Own(new Mesh(
                [new(new(left, -0.5f, 0), default, 0), new(new(left, 0.5f, 0), default, 0, new(0, 1)),
                    new(new(right, 0.5f, 0), default, 0, new(1, 1)), new(new(right, -0.5f, 0), default, 0, new(1, 0))],
                [0, 1, 2, 0, 2, 3]));
            var cells = new Texture(states.Length, 1, TextureFormat.R8, isSmooth: false);
            cells.Write(states);
            grid.Material = Materials.Grid.Copy();
            grid.Material.Values.Set("_MainTex", cells).Set("_GridSizeX", (float)states.Length).Set("_GridSizeY", 1f);
        }

        IEnumerator Script(Robot robot)
        {
            yield return robot.Frames(2);
            using var picture = Screenshot.Take();
            for (var i = 0; i < states.Length; i++)
                colors.Add(picture.GetPixel(25 + i * 50, 25));
        }
    }
}
