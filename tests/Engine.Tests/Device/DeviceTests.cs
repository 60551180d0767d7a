/*
 * Covers what the engine asks of the device: stored preferences, the system language, the browser
 * and native classes. The preference tests write into a TestFolder and assign DataFolder.Path to
 * itself, which makes the next read come from the file, as after a restart. The language and
 * browser tests change process-wide state, so they remember the old values and put them back. The
 * bridge test sends from a second thread and passes a frame to receive.
 */
using System.Globalization;
using Pallmere.Engine.Tests.Scenes;

namespace Pallmere.Engine.Tests.Device;

public sealed class DeviceTests : Stage
{
    [Fact]
    public void Preferences_come_back_after_a_restart_as_they_were()
    {
        using var folder = new TestFolder();
        Preferences.SetInt("level", int.MinValue);
        Preferences.SetFloat("volume", 0.1f);
        Preferences.SetFloat("odd", float.NaN);
        Preferences.SetString("name", "Zoë \"{0}\"\n");
        Preferences.SetString("gone", "x");
        Preferences.Delete("gone");
        Preferences.Save();
        DataFolder.Path = DataFolder.Path;

        Assert.Equal(int.MinValue, Preferences.GetInt("level"));
        Assert.Equal(0.1f, Preferences.GetFloat("volume"));
        // Assert.Equal goes by Equals, for which NaN equals itself; with == this could not hold.
        Assert.Equal(float.NaN, Preferences.GetFloat("odd"));
        Assert.Equal("Zoë \"{0}\"\n", Preferences.GetString("name"));
        Assert.False(Preferences.Has("gone"));
        // The name holds text, so asking for a number yields the given fallback.
        Assert.Equal(7, Preferences.GetInt("name", 7));
    }

    [Fact]
    public void Preferences_that_cannot_be_written_stop_nothing_and_are_written_later()
    {
        using var folder = new TestFolder();
        // A save first writes to this name. A directory in its place makes the save fail without
        // touching the real file.
        var obstacle = Directory.CreateDirectory(folder.File("preferences.json.new"));
        Preferences.SetInt("level", 7);
        Preferences.Save();
        Assert.Single(Logged);

        obstacle.Delete();
        // Nothing was set since the failure, so this writes only if the change still counts as
        // unsaved.
        Preferences.Save();
        DataFolder.Path = DataFolder.Path;
        Assert.Equal(7, Preferences.GetInt("level"));
    }

    /// <summary>
    /// After one second the file is released while GetInt still waits, so it reads 7. With a minute
    /// GetInt gives up first and returns 0.
    /// </summary>
    [Theory]
    [InlineData(1000, 7)]
    [InlineData(60_000, 0)]
    public void Preferences_that_another_program_holds_are_awaited_for_a_moment_and_never_overwritten(int milliseconds, int expected)
    {
        using var folder = new TestFolder();
        Preferences.SetInt("level", 7);
        Preferences.Save();
        DataFolder.Path = DataFolder.Path;
        var held = File.Open(folder.File("preferences.json"), FileMode.Open, FileAccess.Read, FileShare.None);
        using (new Timer(_ => held.Dispose(), null, milliseconds, Timeout.Infinite))
            Assert.Equal(expected, Preferences.GetInt("level"));

        held.Dispose();
        Preferences.SetInt("volume", 3);
        // When the file could not be read, saving is refused, as it would replace unknown contents
        // with the volume alone. The last check shows that the level survived in both cases.
        Assert.Equal(expected == 7, Preferences.Save());
        DataFolder.Path = DataFolder.Path;
        Assert.Equal(7, Preferences.GetInt("level"));
    }

    [Fact]
    public void A_preference_without_a_value_counts_as_missing()
    {
        using var folder = new TestFolder();
        // A stored null counts as no entry at all, whereas the text i3 is read as the number 3.
        File.WriteAllText(folder.File("preferences.json"), """{"level":null,"volume":"i3"}""");
        Assert.Equal((0, 3, false), (Preferences.GetInt("level"), Preferences.GetInt("volume"), Preferences.Has("level")));
    }

    /// <summary>
    /// A culture that names a language decides: de-AT gives de although LC_ALL says C. Where the
    /// variables decide, LC_ALL goes before LANG, so C.UTF-8 gives en in spite of a German LANG.
    /// </summary>
    [Theory]
    [InlineData("de-AT", "C", null, "de")]
    [InlineData("", "", "de_DE.UTF-8", "de")]
    [InlineData("", "C.UTF-8", "de_DE.UTF-8", "en")]
    [InlineData("", "", null, "en")]
    public void The_language_is_that_of_the_systems_own_texts(string culture, string all, string? lang, string expected)
    {
        var before = CultureInfo.CurrentUICulture;
        var variables = new[] { "LC_ALL", "LC_MESSAGES", "LANG" }
            .ToDictionary(static name => name, Environment.GetEnvironmentVariable);
        CultureInfo.CurrentUICulture = CultureInfo.GetCultureInfo(culture);
        Environment.SetEnvironmentVariable("LC_ALL", all);
        // Removed so that the setting of the machine that runs the tests can not sway the result.
        Environment.SetEnvironmentVariable("LC_MESSAGES", null);
        Environment.SetEnvironmentVariable("LANG", lang);
        Assert.Equal(expected, SystemLanguage.Language);
        CultureInfo.CurrentUICulture = before;
        // A variable that was not set was remembered as null, and setting null removes it again.
        foreach (var (name, value) in variables)
            Environment.SetEnvironmentVariable(name, value);
    }

    [Theory]
    [InlineData("https://example.org/a b?q=1&r=$(x)", "https://example.org/a%20b?q=1&r=$(x)")]
    [InlineData("HTTP://example.org", "http://example.org/")]
    [InlineData("file:///etc/passwd", null)]
    [InlineData("javascript:alert(1)", null)]
    [InlineData("--help", null)]
    [InlineData("", null)]
    [InlineData(null, null)]
    public void Only_web_addresses_open_the_browser(string? address, string? opened)
    {
        string? seen = null;
        var before = Browser.Opener;
        // Takes the place of the real browser, notes the address and reports success. For a
        // refused address it must not be called, so seen stays null.
        Browser.Opener = text => (seen = text) != null;
        Assert.Equal(opened != null, Browser.Open(address));
        Assert.Equal(opened, seen);
        Browser.Opener = before;
    }

    [Fact]
    public void Native_classes_answer_by_name_and_write_back_to_a_named_object()
    {
        NativeBridge.Register("org.example.Counter", () => new Counter());
        // Static calls share one Counter, hence 1 and then 1 + 2 = 3. Create makes a new one,
        // which starts from zero and gives 5.
        Assert.Equal(1, NativeBridge.CallStatic<int>("org.example.Counter", "add", 1));
        Assert.Equal(3, NativeBridge.CallStatic<int>("org.example.Counter", "add", 2));
        Assert.Equal(5, NativeBridge.Create("org.example.Counter").Call<int>("add", 5));
        Assert.Throws<PlatformNotSupportedException>(() => NativeBridge.Create("org.example.Missing"));

        var mailbox = new SceneObject("Mailbox").Add<Mailbox>();
        var native = new Thread(() => NativeBridge.Send("Mailbox", "onLogin", "ok"));
        native.Start();
        // Join makes sure that the message has been sent, so the null below shows that it waits
        // for the next frame and is not delivered on the sending thread.
        native.Join();
        Assert.Null(mailbox.Last);
        PassFrame();
        Assert.Equal("onLogin ok", mailbox.Last);
    }

    private sealed class Counter : INativeObject
    {
        private int _sum;

        public object? Call(string method, ReadOnlySpan<object?> arguments) => _sum += (int)arguments[0]!;
    }

    private sealed class Mailbox : Component, INativeMessageReceiver
    {
        public string? Last { get; private set; }

        public void OnNativeMessage(string method, string text) => Last = method + " " + text;
    }
}
