using Shared;

namespace Pallmere.Play.Tests;

/// <summary>
/// For looking at the whole game. With PLAY_ALBUM set to a folder, the plays leave their pictures there and one more of each screen
/// that stays open, in PLAY_ALBUM_SIZE ("1920x1080") and PLAY_ALBUM_LANGUAGE ("de_DE"). A picture that is there isn't taken again.
/// "visits.txt" tells which play opens which screen, "cuts.txt" which texts have no room.
/// </summary>
internal sealed class Album(string folder)
{
    private const int FramesToSettle = 20;
    private const float StandstillDelta = 0.0001f;

    private readonly Dictionary<string, int> _framesOpen = [];
    private readonly HashSet<string> _noted = [];
    private bool _isTaking;

    public static Locale? Language => Enum.TryParse(Environment.GetEnvironmentVariable("PLAY_ALBUM_LANGUAGE"), out Locale x) ? x : null;

    private static int[]? Size => Environment.GetEnvironmentVariable("PLAY_ALBUM_SIZE")?.Split('x').Select(int.Parse).ToArray();

    public static Album? IfAskedFor() =>
        Environment.GetEnvironmentVariable("PLAY_ALBUM") is { } folder ? new Album(Directory.CreateDirectory(folder).FullName) : null;

    /// <summary>Called in each frame. Returns the steps that take a picture, when a screen wants one.</summary>
    public IEnumerator? Watch(Robot robot, List<string> openScreens)
    {
        if (_isTaking)
            return null;
        foreach (var closed in _framesOpen.Keys.Except(openScreens).ToList())
            _framesOpen.Remove(closed);
        foreach (var screen in openScreens)
        {
            _framesOpen[screen] = _framesOpen.GetValueOrDefault(screen) + 1;
            Note("visits.txt",
                $"{screen} {TestContext.Current.TestClass?.TestClassSimpleName}.{TestContext.Current.TestMethod?.MethodName}");
        }

        var settled = openScreens.Where(screen => _framesOpen[screen] == FramesToSettle).ToList();
        return settled.Count > 0 ? Take(robot, settled) : null;
    }

    /// <summary>One picture under all the names that have none. Time stands still, and the play goes on in the window that it had.</summary>
    public IEnumerator Take(Robot robot, IEnumerable<string> names)
    {
        NoteCutTexts();
        var paths = names.Select(name => Path.Combine(folder, name + ".png")).Where(static path => !File.Exists(path)).ToList();
        return paths.Count > 0 ? Steps() : robot.Frames(0);

        IEnumerator Steps()
        {
            var (delta, window) = (Time.FixedDelta, Window.Size);
            (_isTaking, Time.FixedDelta, Frame.IsDrawing) = (true, StandstillDelta, false);
            if (Size is [var width, var height] && window.X > window.Y)
                robot.Resize(width, height);
            yield return robot.Frames(3);
            Frame.IsDrawing = true;
            yield return robot.Frames(Lighting.ShadowInterval + 2);
            Screenshot.Save(paths[0]);
            paths[1..].ForEach(path => File.Copy(paths[0], path, overwrite: true));
            Frame.IsDrawing = false;
            robot.Resize((int)window.X, (int)window.Y);
            yield return robot.Frames(3);
            (_isTaking, Time.FixedDelta) = (false, delta);
        }
    }

    private void NoteCutTexts()
    {
        foreach (var label in LoadedScenes.FindAll<Label>().Where(static label => label.IsRunning && label.Rectangle.Size.X > 0))
        {
            if (label.LacksRoom())
                Note("cuts.txt", $"{label.SceneObject.ScenePath}: {label.Text.ReplaceLineEndings(" ")}");
        }
    }

    private void Note(string file, string line)
    {
        if (_noted.Add(line))
            File.AppendAllLines(Path.Combine(folder, file), [line]);
    }
}
