using BenchmarkDotNet.Attributes;
using Pallmere.Content;
using Pallmere.Engine;
using Pallmere.Engine.Device;
using Pallmere.Engine.Scenes;
using Pallmere.Game.Diagnostics;
using Pallmere.Game.Hud;
using Pallmere.Game.Simulation;
using Pallmere.Game.World;
using SDL;

namespace Pallmere.Benchmarks;

/// <summary>How long does the home farm take to draw at 1280 x 720, at each quality level, and does a resting frame allocate?</summary>
[MemoryDiagnoser]
public class FarmFrame
{
    [ParamsAllValues]
    public QualityLevel Level { get; set; }

    [GlobalSetup]
    public void Open()
    {
        SDL3.SDL_SetHint(SDL3.SDL_HINT_VIDEO_DRIVER, "offscreen"u8);
        SDL3.SDL_SetHint(SDL3.SDL_HINT_AUDIO_DRIVER, "dummy"u8);
        if (!Window.Open("Farm", 1280, 720, out var error))
            throw new InvalidOperationException(error);
        // A new game would wait behind its first letter for a click.
        DataFolder.Path = Directory.CreateTempSubdirectory("pallmere-").FullName;
        File.Copy(
            Path.Combine(AppContext.BaseDirectory, "farm.json"),
            Path.Combine(DataFolder.Path, ZoneActionFilePersistenceService.SimulationSaveFileName));
        GameHost.Open();
        GameContent.Open();
        while (LoadedScenes.FindAll<PlayerControlsHudView>().Count == 0)
            Frame.Run();
        LoadedScenes.FindAll<MicroVegetationRenderer>()[0].PerformanceTuningService.SetPerformanceLevel((int)Level, true);
        NativeHeap.KeepFreedMemory();
        for (var i = 0; i < 60; i++)
            Frame.Run();
    }

    [GlobalCleanup]
    public void Close()
    {
        GameHost.Close();
        Directory.Delete(DataFolder.Path, recursive: true);
    }

    [Benchmark]
    public void DrawFrame() => Frame.Run();
}
