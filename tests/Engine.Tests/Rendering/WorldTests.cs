/*
 * Checks what the renderer shows on screen and what it costs in managed memory and graphics
 * objects. Tests that need real frames go through Play, which starts the game with an action that
 * fills the scene and a script whose yields hand control back to the running game until a later
 * frame. Their assertions sit inside that script, or read captured locals once Play has returned.
 * The remaining tests work on renderers directly and need no window. Boxes builds a camera with a
 * crowd of equal cubes, while Box makes a single shape with a mesh and material of its own.
 */
using SkiaSharp;

namespace Pallmere.Engine.Tests.Rendering;

public class WorldTests
{
    /// <summary>
    /// The count falls in a straight line between the two distances and is rounded up. At 65, half
    /// of the 70 units are left, so 5 of the 10 instances remain; at 99 it would be 0.14, which
    /// still shows 1; at 100 nothing is left.
    /// </summary>
    [Theory]
    [InlineData(30, 10)]
    [InlineData(65, 5)]
    [InlineData(99, 1)]
    [InlineData(100, 0)]
    public void Far_instances_thin_out(float distance, int count)
    {
        var meadow = new InstancedRenderer { ThinnedFrom = 30, FarthestView = 100 };
        meadow.Set(new Matrix4x4[10]);
        Assert.Equal(count, meadow.CountAt(distance));
    }

    [Fact]
    public void Instances_reach_as_far_as_the_mesh_they_show()
    {
        var crops = new SceneObject("Crops").Add(new InstancedRenderer());
        crops.Set([Matrix4x4.Identity]);
        // The mesh is swapped while the instances stay as they were set. The second pass, with
        // height 3, would fail if the bounds were worked out once and kept.
        foreach (var height in new[] { 1, 3 })
        {
            crops.Mesh = new MeshBuilder().Box(default, new Vector3(1, height, 1), Color.White).Build();
            Assert.Equal(height, crops.Bounds.Size.Y);
        }

        // This class doesn't derive from Stage, so nothing else clears the scene after the test.
        crops.SceneObject.DestroyNow();
    }

    [Fact]
    public void A_quiet_frame_allocates_nothing()
    {
        // Starts at a value that can't pass, so a script that never reaches its last lines fails
        // the test.
        var allocated = -1L;
        Play(() => Boxes(500), Script);
        Assert.Equal(0, allocated);

        IEnumerator Script(Robot robot)
        {
            // The first frames compile methods and let lists grow to their final size.
            var before = 0L;
            for (var i = 0; i < 120; i++)
            {
                // A hundred frames warm up and the last twenty are measured. The counter covers
                // this thread only, so the script must read it on the same thread before and
                // after.
                if (i == 100)
                    before = GC.GetAllocatedBytesForCurrentThread();
                // Each camera can use different settings.
                ShaderGlobals.Enable("TERRAIN_COLOR", i % 2 == 0);
                yield return null;
            }

            allocated = GC.GetAllocatedBytesForCurrentThread() - before;
            ShaderGlobals.Enable("TERRAIN_COLOR", false);
        }
    }

    [Fact]
    public void Scenes_that_come_and_go_leave_nothing_on_the_graphics_card()
    {
        // A box and a light with shadows are there from the start, so that what such a scene needs
        // on the graphics card exists before the objects are counted.
        Play(
            () =>
            {
                Boxes(1);
                new SceneObject("Sun").Add(new Light { ShadowMapSize = 16 });
            },
            Script);

        IEnumerator Script(Robot robot)
        {
            yield return robot.Frames(3);
            var before = Gpu.ObjectCount;
            for (var i = 0; i < 100; i++)
            {
                // The new scene must be the active one before the camera and the boxes are made,
                // because new objects go to the active scene and only then vanish with it.
                var scene = LoadedScenes.Active = LoadedScenes.Open("Passing");
                var painting = new SceneObject("Painting").Add<Camera>();
                // Own ties the target to the camera, so it is released when the closing scene
                // destroys the camera. The last argument alternates between 0 and 4, so that both
                // kinds of target are covered.
                painting.Target = painting.Own(new RenderTarget(16, 16, i % 2 * 4));
                Boxes(1);
                yield return null;
                // Without this check the next one would prove nothing: the passing scene must
                // really have put something on the card.
                Assert.True(Gpu.ObjectCount > before);
                LoadedScenes.Close(scene);
                // No frame passes between closing and counting, so the objects have to be released
                // inside the call to Close.
                Assert.Equal(before, Gpu.ObjectCount);
            }
        }
    }

    [Fact]
    public void The_world_is_seen_left_handed_with_the_near_before_the_far()
    {
        Play(
            () =>
            {
                new SceneObject("Eye").Add<Camera>();
                // The blue wall reaches from -4 to 4 behind the two small boxes. Its test point
                // (2, 0, 10) is seen along a line that crosses the depth 5 at x = 1, clear of the
                // red box on the left and the green one above the middle.
                Box(new Vector3(0, 0, 10), new Vector3(8, 8, 1), new Color(0, 0, 1));
                Box(new Vector3(-2, 0, 5), new Vector3(1, 1, 1), new Color(1, 0, 0));
                Box(new Vector3(0, 1, 5), new Vector3(1, 1, 1), new Color(0, 1, 0));
                // Stands behind the camera. If the view looked the other way, this white box would
                // fill the picture, and since white has no strongest channel, Name would call it
                // blue where red and green are expected.
                Box(new Vector3(0, 0, -5), new Vector3(9, 9, 1), new Color(1, 1, 1));
            },
            Script);

        static IEnumerator Script(Robot robot)
        {
            yield return null;
            using var picture = Screenshot.Take();
            var camera = LoadedScenes.FindAll<Camera>()[0];
            Assert.Equal("red", Name(new Vector3(-2, 0, 5)));
            Assert.Equal("green", Name(new Vector3(0, 1, 5)));
            Assert.Equal("blue", Name(new Vector3(2, 0, 10)));

            // Projects the point to the screen, checks the way back through a ray, and names the
            // strongest colour channel found there. Ties fall through to blue.
            string Name(Vector3 world)
            {
                var point = camera.ToScreen(world);
                var ray = camera.ToRay(new Vector2(point.X, point.Y));
                // The ray taken at the point's own distance has to meet the point again, which
                // shows that ToScreen and ToRay are inverse to each other.
                Near.Equal(world, ray.At(Vector3.Distance(ray.Origin, world)), 0.01f);
                // Screen positions count upwards from the bottom and picture rows downwards from
                // the top, so y is turned over.
                var pixel = picture.GetPixel((int)point.X, (int)(picture.Height - point.Y));
                return pixel.Red > Math.Max(pixel.Green, pixel.Blue) ? "red" : pixel.Green > pixel.Blue ? "green" : "blue";
            }
        }
    }

    /// <summary>
    /// The first size is narrower but taller than the 320 by 240 that Play asks for, the second is
    /// larger both ways.
    /// </summary>
    [Theory]
    [InlineData(200, 300)]
    [InlineData(640, 480)]
    public void A_resized_window_is_filled_to_its_edges(int width, int height)
    {
        Play(() => new SceneObject("Eye").Add(new Camera { Background = new Color(1, 0, 0) }), Script);

        IEnumerator Script(Robot robot)
        {
            yield return null;
            robot.Resize(width, height);
            // The new size may take some frames to arrive, and a picture taken earlier could still
            // have the old one.
            yield return robot.Until(() => Window.Size == new Vector2(width, height));
            using var picture = Screenshot.Take();
            Assert.Equal(new SKColor(255, 0, 0), picture.GetPixel(0, 0));
            // The far corner is the pixel that stays unpainted if the drawing area keeps its old
            // size.
            Assert.Equal(new SKColor(255, 0, 0), picture.GetPixel(width - 1, height - 1));
        }
    }

    [Fact]
    public void A_camera_that_draws_one_tree_sees_nothing_else_and_the_light_of_its_layers()
    {
        Play(static () => { }, Script);

        static IEnumerator Script(Robot robot)
        {
            // The green sun shines on the layers other than UI and the red light on UI alone. A
            // box in the UI layer must therefore come out red, and green in the pixel means that a
            // light ignored its mask.
            Lighting.Sun = Shine(new Color(0, 3, 0), ~Layers.MaskOf(Layers.UI));
            Shine(new Color(3, 0, 0), Layers.MaskOf(Layers.UI));
            var camera = new SceneObject("Eye").Add(new Camera { CullingMask = Layers.MaskOf(Layers.UI), ShowsShadows = false });
            var target = camera.Target = camera.Own(new RenderTarget(1, 1));
            var box = Box(new Vector3(0, 0, 10), new Vector3(9, 9, 1), Color.White);
            box.SceneObject.Layer = Layers.UI;
            // Puts a black copy of the box 3 units nearer, at depth 7 instead of 10, and in the
            // same layer. The culling mask would let it through, so only the restriction to one
            // tree keeps it from covering the box.
            WorldRenderer.DrawOnce(box.Mesh!, new Material { Color = Color.Black }, Matrix4x4.CreateTranslation(0, 0, -3), Layers.UI);
            camera.Draw(box.SceneObject);
            var pixel = new byte[4];
            target.Read(pixel);
            // The bytes begin with red and green. The margin of 50 tells red light from white,
            // which would raise both alike.
            Assert.True(pixel[0] > 150 && pixel[0] > pixel[1] + 50, $"Not red: {string.Join(' ', pixel)}.");
            // A yield makes this method an iterator, which Play requires.
            yield return null;
        }

        static Light Shine(Color color, uint layers) => new SceneObject("Light").Add(new Light { Color = color, CullingMask = layers });
    }

    [Fact]
    public void A_renderers_own_material_changes_nobody_elses()
    {
        var shared = new Material();
        var one = new MeshRenderer { Material = shared };
        var other = new MeshRenderer { Material = shared };
        // The first call gives this renderer a copy in place of the shared material, so the black
        // stays with it and the other keeps the default white.
        one.OwnMaterial()!.Color = Color.Black;
        Assert.Equal((Color.Black, Color.White), (one.Material!.Color, other.Material!.Color));
        // A second call must hand out the same copy, or changes made through the first would be
        // lost.
        Assert.Same(one.Material, one.OwnMaterial());
    }

    /// <summary>
    /// Runs a whole game with the script beside it and returns when the game has ended. A result
    /// other than 0 fails the test, whichever assertions the script has passed.
    /// </summary>
    private static void Play(Action start, Func<Robot, IEnumerator> script) =>
        Assert.Equal(0, Robot.Play(() => GameHost.Run("Test", start, 320, 240), script));

    private static void Boxes(int count)
    {
        var eye = new SceneObject("Eye").Add<Camera>();
        eye.Transform.Position = new Vector3(0, 0, -20);
        // The camera owns the mesh that the boxes share, so the mesh goes when the camera goes.
        var mesh = eye.Own(new MeshBuilder().Box(default, Vector3.One, Color.White).Build());
        var material = new Material();
        for (var i = 0; i < count; i++)
            new SceneObject("Box").Add(new MeshRenderer { Mesh = mesh, Material = material });
    }

    /// <summary>
    /// The center is built into the mesh while the object itself stays at the origin. A matrix
    /// applied to this mesh therefore moves it from its center, not from zero.
    /// </summary>
    private static MeshRenderer Box(Vector3 center, Vector3 size, Color color)
    {
        var renderer = new SceneObject("Box").Add(new MeshRenderer { Material = new Material() });
        renderer.Mesh = renderer.Own(new MeshBuilder().Box(center, size, color).Build());
        return renderer;
    }
}
