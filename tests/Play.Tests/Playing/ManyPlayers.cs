using System.Collections.Concurrent;
using System.Reflection;
using Xunit.Sdk;
using Xunit.v3;

[assembly: TestFramework<Pallmere.Play.Tests.ManyPlayers>]

namespace Pallmere.Play.Tests;

/// <summary>
/// Distributes the play tests among several processes, because a process can only have one window. A single class stays in this process,
/// where it can be debugged, and so do tests that take pictures for an album, because its files must be written by one process. The rows of
/// a theory can be in several processes, as xunit.runner.json makes each of them a test of its own.
/// </summary>
public sealed class ManyPlayers : XunitTestFramework
{
    protected override ITestFrameworkExecutor CreateExecutor(Assembly assembly) =>
        new Executor(new XunitTestAssembly(assembly, configFilePath: null));

    private sealed class Executor(IXunitTestAssembly assembly) : XunitTestFrameworkExecutor(assembly)
    {
        public override async ValueTask RunTestCases(
            IReadOnlyCollection<IXunitTestCase> plays, IMessageSink sink, ITestFrameworkExecutionOptions options, CancellationToken stop)
        {
            var isOneClass = plays.DistinctBy(static play => play.TestClassName).Count() < 2;
            if (isOneClass || PlayProcess.IsThisOne || Album.IfAskedFor() != null)
                await base.RunTestCases(plays, sink, options, stop);
            else
                await new SharedRun().Run(TestAssembly, plays, sink, options, stop);
        }
    }

    private sealed class SharedRun : XunitTestAssemblyRunner
    {
        /// <summary>The number of tests in the shares that are left when most tests are done.</summary>
        private const int SmallShare = 8;

        /// <summary>The number of processes that run at the same time. A test uses little more than one core.</summary>
        private static readonly int ProcessCount = Environment.ProcessorCount;

        protected override async ValueTask<RunSummary> RunTestCollections(XunitTestAssemblyRunnerContext run, Exception? exception)
        {
            if (exception != null)
                return await base.RunTestCollections(run, exception);
            var plays = OrderTestCollections(run).SelectMany(static collection => collection.TestCases)
                .ToLookup(static play => play.TestMethod.TestClass.Class.IsDefined(typeof(LongPlaysAttribute)));
            var shares = new ConcurrentQueue<IXunitTestCase[]>(Divide([.. plays[true]], [.. plays[false]]));
            var summary = new RunSummary();
            await Task.WhenAll(Enumerable.Range(0, ProcessCount).Select(async _ =>
            {
                while (!run.CancellationTokenSource.IsCancellationRequested && shares.TryDequeue(out var share))
                    summary.Aggregate(await PlayProcess.Run(share, run));
            }));
            return summary;
        }

        /// <summary>
        /// Divides the tests into shares, each for a process of its own. The first test of a process takes as long as several later ones,
        /// so most tests are in large shares. The others follow in small ones, so that no process ends much later than the rest.
        /// </summary>
        private static IEnumerable<IXunitTestCase[]> Divide(IXunitTestCase[] longPlays, IXunitTestCase[] shortPlays)
        {
            var largeShare = Math.Max(SmallShare, shortPlays.Length * 4 / 5 / ProcessCount);
            var first = Enumerable.Range(0, ProcessCount).Select(process => (IXunitTestCase[])
            [
                .. longPlays.Where((_, position) => position % ProcessCount == process),
                .. shortPlays.Skip(process * largeShare).Take(largeShare),
            ]);
            return [.. first.Where(static share => share.Length > 0), .. shortPlays.Skip(ProcessCount * largeShare).Chunk(SmallShare)];
        }
    }
}

/// <summary>Marks a class whose tests take long. Each process receives equally many, so that none ends much later than the rest.</summary>
[AttributeUsage(AttributeTargets.Class)]
internal sealed class LongPlaysAttribute : Attribute;
