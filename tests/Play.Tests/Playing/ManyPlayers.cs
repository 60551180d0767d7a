using System.Collections.Concurrent;
using System.Reflection;
using Xunit.Sdk;
using Xunit.v3;

[assembly: TestFramework<Pallmere.Play.Tests.ManyPlayers>]

namespace Pallmere.Play.Tests;

/// <summary>
/// Distributes the play tests among several processes, because a process can only have one window. A single class stays in this process,
/// where it can be debugged, and so do tests that take pictures for an album, because its files must be written by one process.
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
        /// <summary>
        /// The number of tests that a process receives at once. It is large enough to make the start of a process worthwhile, and small
        /// enough for all processes to end at about the same time.
        /// </summary>
        private const int PlaysInAProcess = 16;

        /// <summary>
        /// The number of processes. The remaining cores are used by the threads of each test and by other test projects.
        /// </summary>
        private static readonly int ProcessCount = Math.Max(1, Environment.ProcessorCount * 3 / 4);

        protected override async ValueTask<RunSummary> RunTestCollections(XunitTestAssemblyRunnerContext run, Exception? exception)
        {
            if (exception != null)
                return await base.RunTestCollections(run, exception);
            var plays = OrderTestCollections(run).SelectMany(static collection => collection.TestCases)
                .ToLookup(static play => play.TestMethod.TestClass.Class.IsDefined(typeof(LongPlaysAttribute)));
            var shares = new ConcurrentQueue<IXunitTestCase[]>([.. plays[true].Chunk(1), .. plays[false].Chunk(PlaysInAProcess)]);
            var summary = new RunSummary();
            await Task.WhenAll(Enumerable.Range(0, ProcessCount).Select(async _ =>
            {
                while (!run.CancellationTokenSource.IsCancellationRequested && shares.TryDequeue(out var share))
                    summary.Aggregate(await PlayProcess.Run(share, run));
            }));
            return summary;
        }
    }
}

/// <summary>Marks a class whose tests take long. They begin first; otherwise all processes would wait for the last of them.</summary>
[AttributeUsage(AttributeTargets.Class)]
internal sealed class LongPlaysAttribute : Attribute;
