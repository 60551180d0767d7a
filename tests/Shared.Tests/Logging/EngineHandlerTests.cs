/*
 * Checks which lines reach the engine's log when something is logged through CoreLogger, the
 * engine's own Log or the native bridges. The constructor diverts Log.Written into a list, adds
 * the handler and installs settings with two tags; the tests then compare the list with the lines
 * they expect. Handler, settings and Log.Written are static state, so Dispose has to undo them or
 * later tests would run with them.
 */
namespace Pallmere.Shared.Tests.Logging;

public sealed class EngineHandlerTests : IDisposable
{
    /// <summary>
    /// Keeps the previous receiver, read before the constructor replaces it, so that Dispose can
    /// put it back.
    /// </summary>
    private readonly Action<EngineLogLevel, string, Exception?> _written = Log.Written;
    private readonly List<string> _lines = [];

    public EngineHandlerTests()
    {
        Log.Written = (level, text, exception) =>
        {
            // The parallel test writes from many threads, and List.Add without a lock could lose
            // lines. The " !" marks a line that came with an exception.
            lock (_lines)
                _lines.Add($"{level}: {text}{(exception == null ? "" : " !")}");
        };
        CoreLogger.AddHandler(new CoreLoggerEngineHandler());
        LoggerSettings.Instance = new LoggerSettings { LoggerCategories = [Category("Engine", "Debug"), Category("Pallmere", "Farm")] };
    }

    /// <summary>
    /// The name before the underscore becomes the category and the rest the tag, so Pallmere_Farm
    /// is written as [Pallmere][Farm]. Pallmere_Unlisted has no entry in the settings.
    /// </summary>
    private enum Tags
    {
        Pallmere_Farm,
        Pallmere_Unlisted,
    }

    public void Dispose()
    {
        CoreLogger.RemoveHandler(typeof(CoreLoggerEngineHandler));
        CoreLoggerEngineRedirect.Disable();
        LoggerSettings.Instance = null;
        Log.Written = _written;
    }

    /// <summary>
    /// An empty array expects that nothing is written, as with a format that lacks an argument, a
    /// warning, or a native message whose type or tag isn't found. Braces in a plain message must
    /// survive, as in "lost {id}". A null message is written as "Null" even for the unlisted tag,
    /// which drops the message 12.
    /// </summary>
    public static readonly TheoryData<Action, string[]> Calls = new()
    {
        { () => CoreLogger.Error(Tags.Pallmere_Farm, "lost {id}"), ["Error: [Pallmere][Farm] lost {id}"] },
        { () => CoreLogger.ErrorFormat(Tags.Pallmere_Farm, null, "{0} of {1:0.0}", 1, 2.5), ["Error: [Pallmere][Farm] 1 of 2.5"] },
        { () => CoreLogger.Error(Tags.Pallmere_Unlisted, null), ["Error: Null"] },
        { () => CoreLogger.Error(Tags.Pallmere_Unlisted, 12), [] },
        { () => CoreLogger.ErrorFormat(Tags.Pallmere_Farm, null, "{1}", 1), [] },
        { () => CoreLogger.Exception(Tags.Pallmere_Farm, new InvalidOperationException("rotten")), ["Exception: rotten !"] },
        { () => Log.Error("{0} by the engine"), ["Error: [Engine][Debug] {0} by the engine"] },
        { () => Log.Exception(new InvalidOperationException("rotten")), ["Exception: rotten !"] },
        { () => Log.Warning("dropped"), [] },
        { () => new AndroidNativeProxy().Call("error", ["Store", "is full"]), ["Error: Store (Native): is full"] },
        { () => new AndroidNativeProxy().Call("warning", ["Store", "is full"]), [] },
        { () => new AndroidNativeProxy().Call("shout", ["Store", "is full"]), ["Error: [Engine][Debug] Unsupported method name: shout"] },
        { () => SendNative($$"""{"type":"{{typeof(Tags).FullName}}","tag":"Pallmere_Farm","message":"hi"}"""), ["Error: [Pallmere][Farm] hi"] },
        { () => SendNative($$"""{"type":"{{typeof(Tags).FullName}}","tag":"Pallmere_City","message":"hi"}"""), [] },
        { () => SendNative("""{"type":"System.Nothing","tag":"Pallmere_Farm","message":"hi"}"""), [] },
    };

    /// <summary>
    /// The rows hold delegates, which can't be serialised for test discovery, so they are
    /// enumerated when the test runs.
    /// </summary>
    [Theory, MemberData(nameof(Calls), DisableDiscoveryEnumeration = true)]
    public void A_line_tells_category_and_tag(Action log, string[] lines)
    {
        log();
        Assert.Equal(lines, _lines);
    }

    [Fact]
    public void Levels_of_a_tag_can_be_switched_off()
    {
        // Index 1 is the category "Pallmere" and entry 0 its tag "Farm". Switching off Error
        // silences messages but leaves exceptions alone, as they have a level of their own.
        LoggerSettings.Instance.LoggerCategories[1].TagSettingsEntries[0].Error = false;
        CoreLogger.Error(Tags.Pallmere_Farm, "quiet");
        CoreLogger.Exception(Tags.Pallmere_Farm, new InvalidOperationException("rotten"));
        Assert.Equal(["Exception: rotten !"], _lines);
    }

    [Fact]
    public void Of_two_settings_for_one_tag_the_first_counts_and_is_reported_once()
    {
        var silent = Category("Pallmere", "Farm");
        silent.TagSettingsEntries[0].Error = false;
        LoggerSettings.Instance = new LoggerSettings { LoggerCategories = [Category("Pallmere", "Farm"), silent] };

        // Two calls show that the duplicate is reported ahead of the first line and not again.
        // Both lines appear because the silent entry comes second.
        CoreLogger.Error(Tags.Pallmere_Farm, "a");
        CoreLogger.Error(Tags.Pallmere_Farm, "b");

        Assert.Equal(
            [
                "Error: The logger's settings list more than once: Pallmere_Farm. The first entry counts.",
                "Error: [Pallmere][Farm] a",
                "Error: [Pallmere][Farm] b",
            ],
            _lines);
    }

    [Fact]
    public void An_argument_may_log_while_its_line_is_written()
    {
        // Formatting calls ToString, which logs in turn, so the inner line is complete before the
        // outer one. A buffer shared by the two calls would mix their texts.
        CoreLogger.ErrorFormat(Tags.Pallmere_Farm, null, "outer {0}", new Talkative());
        Assert.Equal(["Error: [Pallmere][Farm] inner", "Error: [Pallmere][Farm] outer me"], _lines);
    }

    [Fact]
    public void Many_threads_may_log_from_the_first_line_on()
    {
        // The remainder 0 is Pallmere_Farm and comes up for 0, 50 and so on to 450, which makes
        // the ten lines counted below. Parallel.For returns after all its calls, so the list can
        // then be read without the lock.
        Parallel.For(0, 500, i => CoreLogger.ErrorFormat((Tags)(i % 50), null, "{0}", i));
        Assert.Equal(500, _lines.Count);
        Assert.Equal(10, _lines.Count(line => line.StartsWith("Error: [Pallmere][Farm] ")));
    }

    /// <summary>
    /// The last column is text that must not occur. The custom renderer's trace begins with the
    /// CoreLogger call, the fast one's with the calling test method.
    /// </summary>
    public static readonly TheoryData<StackTraceRenderer, string, string> Renderers = new()
    {
        { new CustomStackTraceRenderer(), "\u00A0\u00A0CoreLogger.Error(Enum tag, Object message, Object context):", "{" },
        { new FastStackTraceRenderer(), $"   at {typeof(EngineHandlerTests).FullName}.", "CoreLogger.Error(" },
    };

    [Theory, MemberData(nameof(Renderers), DisableDiscoveryEnumeration = true)]
    public void A_stack_trace_begins_where_the_log_was_called(StackTraceRenderer renderer, string firstLine, string never)
    {
        LoggerSettings.Instance.StackTraceRenderer = renderer;
        // ErrorFormat and Error are different ways into the logger. For the first, only the start
        // of the line is checked; the trace of the second is taken apart.
        CoreLogger.ErrorFormat(Tags.Pallmere_Farm, null, "{0}", "format");
        CoreLogger.Error(Tags.Pallmere_Farm, "plain");

        Assert.StartsWith("Error: [Pallmere][Farm] format\n", _lines[0]);
        var trace = _lines[1].Split('\n');
        Assert.Equal("Error: [Pallmere][Farm] plain", trace[0]);
        Assert.StartsWith(firstLine, trace[1]);
        Assert.Contains(nameof(A_stack_trace_begins_where_the_log_was_called), _lines[1]);
        Assert.DoesNotContain(never, _lines[1]);
    }

    /// <summary>
    /// Builds a category with a single tag. Colour is turned off on the added entry, so that lines
    /// can be compared as plain text.
    /// </summary>
    private static LoggerCategory Category(string name, string tag)
    {
        var category = new LoggerCategory { CategoryName = name };
        category.AddTag(new TagSettings(tag, name, default, true, true, true, true, true, true));
        category.TagSettingsEntries[0].UseColor = false;
        return category;
    }

    /// <summary>
    /// Hands over JSON as native code would: the type and tag are names that must lead to an enum
    /// value before the message can be logged.
    /// </summary>
    private static void SendNative(string text) =>
        new CoreLoggerNativeBridge().OnNativeMessage(CoreLoggerNativeExposedApi.Error, text);

    private sealed class Talkative
    {
        public override string ToString()
        {
            CoreLogger.Error(Tags.Pallmere_Farm, "inner");
            return "me";
        }
    }
}
