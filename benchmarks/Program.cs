using BenchmarkDotNet.Running;
using Pallmere.Benchmarks;

if (args is ["game"])
    WholeGame.Measure();
else if (args is ["game", var folder])
    WholeGame.PlayFrom(folder);
else
    BenchmarkSwitcher.FromAssembly(typeof(Program).Assembly).Run(args);
