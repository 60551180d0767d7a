namespace Pallmere.Play.Tests;

/// <summary>Uses the game randomly and faster than any player could. The same seed does the same in the same game.</summary>
internal sealed class Monkey(Player player, int seed)
{
    private static readonly (int Width, int Height)[] Sizes = [(1280, 720), (1920, 1080), (800, 600), (720, 1000)];
    private static readonly TimeSpan[] Absences =
        [TimeSpan.FromMinutes(2), TimeSpan.FromHours(3), TimeSpan.FromDays(1), TimeSpan.FromDays(9)];

    private readonly Random _random = new(seed);
    private readonly Surprises _surprises = new(player, new Random(seed));
    private readonly Dictionary<string, int> _tries = [];

    /// <summary>The last actions, for the message of a failed test.</summary>
    public Queue<string> Diary { get; } = new();

    private Vector2 Anywhere => new Vector2(_random.NextSingle(), _random.NextSingle()) * Window.Size;

    public IEnumerator Romp(int deeds)
    {
        player.ComesBackAfterQuitting = true;

        // The second click of a double click can come too late, and the rules refuse it.
        player.Tolerate("The game refused");
        for (var deed = 0; deed < deeds; deed++)
        {
            yield return NextDeed();
            yield return player.Robot.Frames(_random.Next(4) == 0 ? 0 : _random.Next(25));
        }
    }

    /// <summary>
    /// Returns to the main HUD like a player who finds the game in this state: with Escape, or with any button if that doesn't help.
    /// </summary>
    public IEnumerator FindTheWayBack()
    {
        player.Robot.Resize(Sizes[0].Width, Sizes[0].Height);
        for (var attempt = 0; attempt < 120 && !(player.IsInActiveZone && player.IsInMainHud); attempt++)
        {
            yield return attempt % 3 < 2 ? Hit(KeyCode.Escape) : ClickControl();
            yield return player.Wait(1);
        }

        yield return player.UntilMainHud();
    }

    /// <summary>Clicks the bottom of an object, even if something is in front of it.</summary>
    public IEnumerator Click(EntityId entity, int times = 1)
    {
        if (!player.Services.GameWorldReferenceService.TryGetWorldReference(entity, out var thing))
            yield break;

        var name = GameEnum.GetName(player.TypeOf(entity));
        var place = thing.Transform.Position + new Vector3(0, 0.3f, 0);
        yield return player.LookAt(place);
        for (; times > 0 && player.IsInActiveZone; times--)
            yield return Click(name, player.PlaceOf(place));
    }

    private IEnumerator NextDeed() => _random.Next(208) switch
    {
        < 85 => ClickControl(),
        < 125 => ClickThing(),
        < 140 => Click("anywhere", Anywhere),
        < 155 => Drag(Anywhere),
        < 170 => Drag(Player.Reachable is [_, ..] controls ? Player.PlaceOf(Pick(controls).SceneObject) : Anywhere),
        < 178 => Scroll(),
        < 191 => Hit(KeyCode.Escape),
        < 192 => Note("go to the background for", Pick(Absences), LookAway),
        < 193 => Note("lose a server's", "socket", _ => Now(player.CutSockets)),
        < 195 => Resize(Pick(Sizes)),
        < 198 => Note("skip", Pick(Absences), player.Skip),
        < 199 => Note("set the clock back and restart after", -Pick(Absences), player.Restart),
        < 200 => Note("restart after", Pick(Absences), player.Restart),
        _ => BeSurprised(),
    };

    private T Pick<T>(IReadOnlyList<T> choices) => choices[_random.Next(choices.Count)];

    private IEnumerator Note<T>(string deed, T subject, Func<T, IEnumerator> act)
    {
        Diary.Enqueue($"{deed} {subject}");
        if (Diary.Count > 12)
            Diary.Dequeue();
        return act(subject);
    }

    private IEnumerator Click(string what, Vector2 place) =>
        Note($"click {what} at", place, pixel => player.Click(pixel, Pace.DoubleClick));

    /// <summary>Clicks one of three random controls, preferring the one that was tried least often.</summary>
    private IEnumerator ClickControl()
    {
        if (Player.Reachable is not [_, ..] controls)
            return Click("anywhere", Anywhere);

        var control = new[] { Pick(controls), Pick(controls), Pick(controls) }.MinBy(one => _tries.GetValueOrDefault(NameOf(one)))!;
        _tries[NameOf(control)] = _tries.GetValueOrDefault(NameOf(control)) + 1;
        return Click(NameOf(control), Player.PlaceOf(control.SceneObject));

        static string NameOf(Control control) =>
            $"{control.SceneObject.GetInParents<UiPresenter>()?.UiDefinition} {control.SceneObject.ScenePath}";
    }

    private IEnumerator ClickThing()
    {
        // The object is chosen by its type first, because the monkey would otherwise mostly click weeds.
        if (player.IsInActiveZone && player.IsInMainHud && player.Entities is [_, ..] things)
            yield return Click(Pick(Pick(things.GroupBy(player.TypeOf).ToList()).ToList()), times: _random.Next(1, 3));
    }

    private IEnumerator Drag(Vector2 from) => Note($"drag from {from} to", Anywhere, to => player.Drag(from, to, _random.Next(1, 12)));

    private IEnumerator Scroll() =>
        Note("scroll at", Anywhere, place => Now(() => player.Robot.Wheel(place.X, place.Y, _random.Next(-4, 5))));

    private IEnumerator Hit(KeyCode key) => Note("hit", key, _ => Now(() => player.Robot.Hit(key)));

    private IEnumerator Resize((int Width, int Height) size) =>
        Note("resize to", size, _ => Now(() => player.Robot.Resize(size.Width, size.Height)));

    private IEnumerator BeSurprised()
    {
        if (!player.IsInActiveZone)
            return Now(static () => { });
        var (name, begin) = _surprises.Draw();
        return Note("surprise:", name, _ => Now(begin));
    }

    private IEnumerator LookAway(TimeSpan absence)
    {
        player.Robot.Minimize();
        yield return null;
        yield return player.Skip(absence);
        player.Robot.Restore();
    }

    private static IEnumerator Now(Action deed)
    {
        deed();
        yield return null;
    }
}
