/*
 * Times one 3D frame in which a camera looks down on a flat field of coloured boxes. Open must
 * build the window, the host and the scene before DrawFrame runs, and the run with 0 boxes gives
 * the cost of the frame alone.
 */
using System.Numerics;
using BenchmarkDotNet.Attributes;
using Pallmere.Engine;
using Pallmere.Engine.Device;
using Pallmere.Engine.Maths;
using Pallmere.Engine.Rendering;
using Pallmere.Engine.Scenes;
using SDL;

namespace Pallmere.Benchmarks;

/// <summary>How long does a frame of 1280 x 720 with 4 samples take, and does it allocate?</summary>
[MemoryDiagnoser]
public class DrawnBoxes
{
    [Params(0, 2000)]
    public int Boxes { get; set; }

    [GlobalSetup]
    public void Open()
    {
        SDL3.SDL_SetHint(SDL3.SDL_HINT_VIDEO_DRIVER, "offscreen"u8);
        SDL3.SDL_SetHint(SDL3.SDL_HINT_AUDIO_DRIVER, "dummy"u8);
        if (!Window.Open("Boxes", 1280, 720, out var error))
            throw new InvalidOperationException(error);
        GameHost.Open();

        var eye = new SceneObject("Camera");
        eye.Transform.Position = new Vector3(0, 30, -40);
        eye.Transform.LookAt(Vector3.Zero);
        eye.Add<Camera>();
        // The boxes share one mesh and one material; only place and tint differ.
        var mesh = new MeshBuilder().Box(default, Vector3.One, Color.White).Build();
        var material = new Material();
        for (var i = 0; i < Boxes; i++)
        {
            var box = new SceneObject("Box");
            // A row holds 50 boxes: box 0 stands at (-25, 0, -20), box 1999 at (24, 0, 19).
            box.Transform.Position = new Vector3(i % 50 - 25, 0, i / 50 - 20);
            box.Add(new MeshRenderer { Mesh = mesh, Material = material, Tint = new Color(i % 7 / 7f, i % 5 / 5f, 1) });
        }
    }

    [GlobalCleanup]
    public void Close() => GameHost.Close();

    [Benchmark]
    public void DrawFrame() => Frame.Run();
}
