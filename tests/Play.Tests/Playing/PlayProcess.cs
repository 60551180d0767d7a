using System.Diagnostics;
using Xunit.Runner.Common;
using Xunit.Sdk;
using Xunit.v3;

namespace Pallmere.Play.Tests;

/// <summary>Runs some tests in a separate process, and reports the result of each test when it has ended.</summary>
internal sealed class PlayProcess
{
    public const string Mark = "PLAY_PROCESS";
    private const int LinesToShow = 100;

    /// <summary>The beginnings of lines in a stack trace that are left out, because there are about a hundred of them.</summary>
    private static readonly string[] FrameworkCalls = ["   at Xunit.", "   at System.Runtime.CompilerServices.Async"];

    /// <summary>
    /// The longest time without a message. Even the longest test ends sooner, on a machine that is busy with other things.
    /// </summary>
    private static readonly TimeSpan LongestSilence = TimeSpan.FromMinutes(20);

    private readonly XunitTestAssemblyRunnerContext _run;
    private readonly HashSet<string> _finished = [];
    private readonly List<IMessageSinkMessage> _results = [];
    private readonly List<string> _errors = [];
    private readonly List<string> _output = [];
    private string? _latest;
    private RunSummary _summary;

    private PlayProcess(XunitTestAssemblyRunnerContext run) => _run = run;

    /// <summary>Whether this process was started to run some of the tests.</summary>
    public static bool IsThisOne => Environment.GetEnvironmentVariable(Mark) != null;

    /// <summary>Runs the tests. If the process crashes, its current test has failed, and the remaining tests get a new process.</summary>
    public static async Task<RunSummary> Run(IXunitTestCase[] plays, XunitTestAssemblyRunnerContext run)
    {
        var process = new PlayProcess(run);
        var breakdown = await process.Run(plays);
        IXunitTestCase[] rest = [.. plays.Where(play => !process._finished.Contains(play.UniqueID))];
        if (run.CancellationTokenSource.IsCancellationRequested || (breakdown == null && rest.Length == 0))
            return process._summary;

        // If the process never started a test, it won't do so the next time either, so all remaining tests have failed.
        var failed = breakdown == null || process._latest == null ? rest : [plays.First(play => play.UniqueID == process._latest)];
        process.Fail(failed, breakdown ?? "left it out");
        rest = [.. rest.Except(failed)];
        if (rest.Length > 0)
            process._summary.Aggregate(await Run(rest, run));
        return process._summary;
    }

    /// <summary>Returns what went wrong with the process, apart from plays that failed.</summary>
    private async Task<string?> Run(IEnumerable<IXunitTestCase> plays)
    {
        // The messages are written synchronously. Otherwise the last ones could be lost in a crash, and the wrong test would be reported.
        string[] options = ["-automated", "sync", "-explicit", $"{_run.ExplicitOption}".ToLowerInvariant()];
        // Ids are short enough for the command line of Windows, unlike the whole tests.
        var arguments = plays.SelectMany(static play => new[] { "-id", play.UniqueID });
        using var process = new Process();
        process.StartInfo = new ProcessStartInfo(Environment.ProcessPath!, [.. options, .. arguments])
        {
            // A process spends much of its time on compiling, which is faster if memory may be written and executed at once.
            Environment = { [Mark] = "1", ["DOTNET_EnableWriteXorExecute"] = "0" },
            RedirectStandardInput = true,
            RedirectStandardOutput = true,
            RedirectStandardError = true,
        };
        using var silence = new CancellationTokenSource(LongestSilence);
        process.OutputDataReceived += (_, line) => Read(line.Data);
        process.ErrorDataReceived += (_, line) => Read(line.Data);
        process.Start();
        process.BeginOutputReadLine();
        process.BeginErrorReadLine();
        await using var end = silence.Token.Register(process.Kill);
        await using var stop = _run.CancellationTokenSource.Token.Register(process.Kill);
        await process.WaitForExitAsync(CancellationToken.None);

        if (silence.IsCancellationRequested)
            return $"said nothing for {LongestSilence.TotalMinutes} minutes";
        return process.ExitCode == (_summary.Failed > 0 ? 1 : 0) && _errors.Count == 0 ? null : $"ended with code {process.ExitCode}";

        void Read(string? line)
        {
            if (line == null)
                return;
            silence.CancelAfter(LongestSilence);
            if (MessageSinkMessageDeserializer.Deserialize(line, null) is { } message)
            {
                Take(message);
                Acknowledge(process);
            }
            else if (!FrameworkCalls.Any(line.Contains))
            {
                lock (_output)
                    _output.Add(line);
            }
        }
    }

    private static void Acknowledge(Process process)
    {
        try
        {
            process.StandardInput.WriteLine();
        }
        catch (IOException)
        {
            // The process has already ended, and its exit code shows why.
        }
    }

    private void Take(IMessageSinkMessage message)
    {
        switch (message)
        {
            case ITestCaseFinished end:
                _results.ForEach(result => _run.MessageBus.QueueMessage(result));
                _run.MessageBus.QueueMessage(end);
                _results.Clear();
                _finished.Add(end.TestCaseUniqueID);
                _summary.Aggregate(new RunSummary
                {
                    Total = end.TestsTotal, Failed = end.TestsFailed, Skipped = end.TestsSkipped, NotRun = end.TestsNotRun,
                });
                break;
            case ITestCaseMessage result:
                _latest = result.TestCaseUniqueID;
                _results.Add(result);
                break;
            case IErrorMetadata error:
                _errors.Add($"{ExceptionUtility.CombineMessages(error)}\n{ExceptionUtility.CombineStackTraces(error)}");
                break;
        }
    }

    private void Fail(IXunitTestCase[] plays, string breakdown)
    {
        var message = string.Join('\n', [$"The process of this play {breakdown}.", .. _errors, .. _output.TakeLast(LinesToShow)]);
        _summary.Aggregate(
            XunitRunnerHelper.FailTestCases(_run.MessageBus, _run.CancellationTokenSource, plays, new PlayFailedException(message)));
    }
}
