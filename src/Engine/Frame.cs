using Pallmere.Engine.Canvas;

namespace Pallmere.Engine;

public static class Frame
{
    /// <summary>After drawing, before the picture is shown: the moment to read it back.</summary>
    public static event Action? Drawn;

    /// <summary>One frame, one order. A new system of the engine adds its line where the order has its place.</summary>
    internal static void Run()
    {
        Time.BeginFrame();
        GameHost.ReadEvents();
        // pointer events to screens and world

        ComponentLoop.Start();
        ComponentLoop.Update();
        RoutineRunner.Step();
        // tweens
        // navigation agents
        // animators

        ComponentLoop.LateUpdate();
        // camera rig
        ComponentLoop.AfterCameraUpdate();
        ComponentLoop.EndOfFrameUpdate();

        // canvas layout
        WorldRenderer.Draw();
        CanvasSurface.Draw();
        Drawn?.Invoke();
        Window.Show();

        RoutineRunner.StepEndOfFrame();
        Graveyard.Clear();
        Gpu.DeleteLost();
    }
}
