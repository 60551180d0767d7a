using System.Collections;
using System.Numerics;
using Game.Audio;
using Pallmere.Engine.Maths;
using Pallmere.Engine.Rendering;
using Pallmere.Engine.Routines;
using Pallmere.Engine.Scenes;
using Pallmere.Game.Startup;

namespace Pallmere.Desktop;

/// <summary>A patch of grass to look at until the game brings its own world.</summary>
internal static class Meadow
{
    public static void Open()
    {
        LoadedScenes.Active = LoadedScenes.Open("Meadow");
        var eye = new SceneObject("Camera") { Tag = Camera.MainTag };
        eye.Transform.Position = new Vector3(0, 14, -18);
        eye.Transform.LookAt(Vector3.Zero);
        eye.Add<Camera>().StartRoutine(PlayMusic());

        var material = new Material();
        Place("Grass", new MeshBuilder().Box(new Vector3(0, -0.5f, 0), new Vector3(60, 1, 60), Color.FromRgb(0x8fce55)), material);
        Place("Hut", new MeshBuilder()
            .Box(new Vector3(0, 1, 0), new Vector3(3, 2, 3), Color.FromRgb(0xe9dcc0))
            .Box(new Vector3(0, 2.3f, 0), new Vector3(3.6f, 0.6f, 3.6f), Color.FromRgb(0xe2603f)), material);
    }

    private static IEnumerator PlayMusic()
    {
        var game = LoadedScenes.FindAll<CompositionRoot>()[0];
        yield return new WaitWhile(() => !game.IsInitializationFinished);
        var audio = game.MainInstaller.AudioService;
        new SceneObject("Music").Add(new BackgroundMusicComponent { AudioService = audio, MusicContainer = audio.DefaultMusic });
    }

    private static void Place(string name, MeshBuilder shape, Material material)
    {
        var renderer = new SceneObject(name).Add(new MeshRenderer { Material = material });
        renderer.Mesh = renderer.Own(shape.Build());
    }
}
