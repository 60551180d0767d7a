using Microsoft.CodeAnalysis;
using Microsoft.CodeAnalysis.CSharp;
using Microsoft.CodeAnalysis.Diagnostics;

namespace Pallmere.Generators.Tests;

public class DistantParameterTests
{
    [Theory]
    [InlineData("int Next() => size + 1;", true)]
    [InlineData("System.Func<int> Later() => () => size;", true)]
    [InlineData("int Size { get => size; }", true)]
    [InlineData("int Size { get; } = size;", false)]
    [InlineData("int _next = size + 1;", false)]
    [InlineData("int Next(int size) => size + 1;", false)]
    public async Task A_class_reads_its_parameters_in_another_file_only_to_initialise(string member, bool isReported)
    {
        var files = new[] { "partial class Sample(int size) { int Here() => size; }", $"partial class Sample {{ {member} }}" };
        var compilation = CSharpCompilation.Create(
            "Sample", files.Select(file => CSharpSyntaxTree.ParseText(file)), [MetadataReference.CreateFromFile(typeof(object).Assembly.Location)]);

        var found = await compilation.WithAnalyzers([new DistantParameterAnalyzer()]).GetAnalyzerDiagnosticsAsync();

        Assert.Equal(isReported, found.Length > 0);
    }
}
