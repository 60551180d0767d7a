using Shared;

namespace Pallmere.Play.Tests;

/// <summary>
/// Takes pictures of the whole game. If PLAY_ALBUM is set to a folder, the tests write their pictures there, and others of each screen that
/// opens and of each talk ("talk-*"), with the size in PLAY_ALBUM_SIZE ("1920x1080") and the language in PLAY_ALBUM_LANGUAGE ("de_DE").
/// Existing pictures aren't taken again. "visits.txt" lists which test opens which screen, and "cuts.txt" lists texts that don't fit.
/// </summary>
internal sealed class Album(string folder)
{
    public const string FolderVariable = "PLAY_ALBUM";

    private const int FramesToArrive = 8;
    private const int FramesToSettle = 36;
    private const float StandstillDelta = 0.0001f;

    private readonly HashSet<string> _tried = [];
    private readonly HashSet<string> _noted = [];
    private bool _isTaking;

    public static Locale? Language => Enum.TryParse(Environment.GetEnvironmentVariable("PLAY_ALBUM_LANGUAGE"), out Locale x) ? x : null;

    private static int[]? Size => Environment.GetEnvironmentVariable("PLAY_ALBUM_SIZE")?.Split('x').Select(int.Parse).ToArray();

    public static Album? IfAskedFor() =>
        Environment.GetEnvironmentVariable(FolderVariable) is { } folder ? new Album(Directory.CreateDirectory(folder).FullName) : null;

    /// <summary>
    /// Called in each frame. If a screen without a picture has opened, it returns steps that are carried out before the script continues.
    /// </summary>
    public IEnumerator? Watch(Robot robot)
    {
        if (_isTaking)
            return null;
        var open = OpenScreens();
        var test = TestContext.Current;
        open.ForEach(screen => Note("visits.txt", $"{screen} {test.TestClass?.TestClassSimpleName}.{test.TestMethod?.MethodName}"));
        var fresh = open.FindAll(screen => _tried.Add(screen) && !File.Exists(PathOf(screen)));
        return fresh.Count > 0 ? Take(robot, OpenScreens, FramesToSettle) : null;
    }

    public IEnumerator Take(Robot robot, string name)
    {
        NoteCutTexts();
        return File.Exists(PathOf(name)) ? robot.Frames(0) : Take(robot, () => [name], FramesToArrive);
    }

    private static List<string> OpenScreens() =>
        [.. LoadedScenes.FindAll<UiPresenter>().Where(static x => x.IsOpen).SelectMany(NamesOf).Distinct()];

    private static string[] NamesOf(UiPresenter screen) => screen is DialogScreenView { FirstLine: not "" and var line }
        ? [$"{screen.UiDefinition}", $"talk-{line}"]
        : [$"{screen.UiDefinition}"];

    private string PathOf(string name) => Path.Combine(folder, name + ".png");

    /// <summary>
    /// Takes one picture for all screens without one. The time stands still, and the window has its previous size afterwards.
    /// </summary>
    private IEnumerator Take(Robot robot, Func<List<string>> names, int framesBefore)
    {
        _isTaking = true;
        yield return robot.Frames(framesBefore);
        NoteCutTexts();
        var paths = names().ConvertAll(PathOf).FindAll(static path => !File.Exists(path));
        var delta = Time.FixedDelta;
        var window = Window.Size;
        Time.FixedDelta = StandstillDelta;
        if (Size is [var width, var height] && window.X > window.Y)
            robot.Resize(width, height);
        yield return robot.Frames(3);
        NoteCutTexts();
        if (paths.Count > 0)
            Player.StartDrawing();
        yield return robot.Frames(Lighting.ShadowInterval + 2);
        paths.Take(1).ToList().ForEach(Screenshot.Save);
        paths.Skip(1).ToList().ForEach(path => File.Copy(paths[0], path, overwrite: true));
        Frame.IsDrawing = false;
        robot.Resize((int)window.X, (int)window.Y);
        yield return robot.Frames(3);
        _isTaking = false;
        Time.FixedDelta = delta;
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
