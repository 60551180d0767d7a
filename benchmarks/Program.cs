/*
 * Chooses by the exact shape of the arguments between the whole-game measurements and the
 * benchmark switcher, which receives all others.
 */
using BenchmarkDotNet.Running;
using Pallmere.Benchmarks;

if (args is ["game"])
    WholeGame.Measure();
else if (args is ["game", "start", var saved])
    WholeGame.StartFrom(saved);
else if (args is ["game", "play", var folder])
    WholeGame.PlayFrom(folder);
else
    BenchmarkSwitcher.FromAssembly(typeof(Program).Assembly).Run(args);
