using System.Runtime.CompilerServices;

namespace Pallmere.Play.Tests;

/// <summary>
/// Plays the real program in a test. A script returns the player's steps one after the other. Frames are only drawn when the script takes a
/// picture. The test fails for every complaint of the game that the script doesn't expect.
/// </summary>
public sealed partial class Player
{
    private const int LongestWait = 30;

    private readonly Stack<IEnumerator> _script = new();
    private readonly Album? _album;
    private readonly Complaints _complaints;
    private readonly PlaySetup _setup;
    private DateTime? _nextStart;
    private DateTime _lastFrame;

    private Player(PlaySetup setup, Complaints complaints)
    {
        (_setup, _complaints, _nextStart) = (setup, complaints, setup.Date);
        _album = setup.IsInAlbum ? Album.IfAskedFor() : null;
    }

    /// <summary>Creates single input events for keys, fingers, the mouse wheel and the window.</summary>
    public Robot Robot { get; private set; } = null!;

    /// <summary>Whether the game is started again when it ends itself. The script then continues.</summary>
    public bool ComesBackAfterQuitting { get; set; }

    private bool CanAct => IsInActiveZone && IsOpen<PlayerControlsHudView>() || IsInTutorial;

    public static void Play(Func<Player, IEnumerator> script, PlaySetup? setup = null)
    {
        using var folder = new TestFolder();
        using var complaints = new Complaints();
        var player = new Player(setup ?? new PlaySetup(), complaints);
        Array.ForEach(player._setup.Expected, complaints.Expect);
        player._script.Push(script(player));
        using var platform = new PlatformSwitch(player._setup.Platform);
        PrepareFiles(player._setup);
        while (player._nextStart is { } date)
        {
            player._nextStart = null;
            Assert.Equal(0, Robot.Play(Program.Main, player.PlayUntilQuit, DataFolder.Path, date));
            complaints.ThrowIfUnexpected();
            if (player.ComesBackAfterQuitting && player._script.Count > 0)
                player._nextStart ??= player._lastFrame;
        }

        if (player._script.Count > 0)
            throw new PlayFailedException("The program ended before the script.");
        complaints.ThrowIfAwaited();
    }

    /// <summary>Accepts complaints with this text from now on. At least one must occur before the test ends.</summary>
    public void Expect(string part) => _complaints.Expect(part);

    /// <summary>Expects a warning. Release builds log no warnings, so nothing is expected there.</summary>
    public void ExpectWarning(string part)
    {
        if (ApplicationHelper.IsDevelopmentBuild)
            Expect(part);
    }

    /// <summary>Accepts complaints with this text from now on, without requiring any.</summary>
    public void Tolerate(string part) => _complaints.Tolerate(part);

    /// <summary>
    /// Waits for the condition and fails after a number of seconds in the game. For longer times there is <see cref="Skip"/>.
    /// </summary>
    public IEnumerator Until(
        Func<bool> condition, float seconds = LongestWait, [CallerArgumentExpression(nameof(condition))] string what = "")
    {
        for (var start = Time.Now; !condition();)
        {
            if (Time.Now - start > seconds)
                throw Failure($"After {seconds} seconds still waiting for {what}.");
            yield return null;
        }
    }

    /// <summary>Runs frames for a number of seconds in the game.</summary>
    public IEnumerator Wait(float seconds) => Robot.Frames((int)MathF.Ceiling(seconds / Time.FixedDelta!.Value));

    /// <summary>Advances the clock, and then gives the game a second to react.</summary>
    public IEnumerator Skip(TimeSpan span)
    {
        Time.Skip(span);
        yield return Wait(1);
    }

    /// <summary>Closes the window and starts the program again with the same files, after some time.</summary>
    public IEnumerator Restart(TimeSpan away = default)
    {
        _nextStart = Time.UtcNow + away;
        yield return null;
    }

    /// <summary>Clicks a button that must end the program, and starts it again with the same files.</summary>
    public IEnumerator QuitBy(Button button)
    {
        var run = Robot;
        var place = PlaceOf(button.SceneObject);
        ComesBackAfterQuitting = true;
        yield return Pause(Pace.Practised);
        Robot.Click(place.X, place.Y);
        yield return Until(() => Robot != run, seconds: 2, what: "the program to end");
    }

    /// <summary>Saves a picture of the window as <see cref="PathOfPicture"/>.</summary>
    public IEnumerator Picture(string name)
    {
        if (_album != null)
        {
            yield return _album.Take(Robot, name);
            yield break;
        }

        // Something that was just requested needs some frames to appear.
        yield return Robot.Frames(Lighting.ShadowInterval + 1);
        StartDrawing();
        yield return null;
        // A play in another process may save a picture of the same name at this moment.
        var path = PathOfPicture($"{name}.{Environment.ProcessId}");
        Screenshot.Save(path);
        File.Move(path, PathOfPicture(name), overwrite: true);
        Frame.IsDrawing = false;
    }

    public static string PathOfPicture(string name) => Path.Combine(AppContext.BaseDirectory, "pictures", name + ".png");

    /// <summary>Starts drawing. A world that is paused behind a screen shows the last picture that it would have drawn.</summary>
    internal static void StartDrawing()
    {
        Frame.IsDrawing = true;
        foreach (var world in LoadedScenes.FindAll<GameCamera>())
        {
            if (world.Camera is { Enabled: false, Target: not null } resting)
                resting.Draw();
        }
    }

    private static PlayFailedException Failure(string message) =>
        new($"{message} Open screens: {string.Join(", ", OpenScreens<UiPresenter>().Select(static screen => screen.UiDefinition))}.");

    private IEnumerator PlayUntilQuit(Robot robot)
    {
        Robot = robot;
        Frame.IsDrawing = false;
        return Steps();

        IEnumerator Steps()
        {
            if (_setup.WaitsForGame)
                _script.Push(Until(() => CanAct, what: "the game to start"));
            _script.Push(JoinGame());
            while (Step() && _nextStart == null)
            {
                AwaitServer();
                yield return null;
                AwaitServer();
            }
        }
    }

    /// <summary>
    /// Runs the script up to its next frame. The robot can't do this, because the script continues after the program has ended.
    /// </summary>
    private bool Step()
    {
        _lastFrame = Time.UtcNow;
        _complaints.ThrowIfUnexpected();
        if (_album?.Watch(Robot) is { } picture)
            _script.Push(picture);
        while (_script.TryPeek(out var step))
        {
            if (!step.MoveNext())
                _script.Pop();
            else if (step.Current is IEnumerator nested)
                _script.Push(nested);
            else
                return true;
        }

        return false;
    }
}
