using Microsoft.CodeAnalysis;
using Microsoft.CodeAnalysis.CSharp;
using Pallmere.Core.Json;

namespace Pallmere.Generators.Tests;

public class GeneratorTests
{
    private static readonly CSharpCompilation Empty = CSharpCompilation.Create("Records", references:
    [
        MetadataReference.CreateFromFile(typeof(object).Assembly.Location),
        MetadataReference.CreateFromFile(typeof(JsonRecordAttribute).Assembly.Location),
    ]);

    [Theory]
    [InlineData("The members of Field lie", "[JsonRecord] partial struct Field { public int A; }", "partial struct Field { public int B; }")]
    [InlineData("Field has no member for the parameter 'b'", "[JsonRecord] class Field { public int A; public Field(int a, int b) { } }")]
    public void Records_without_a_certain_format_break_the_build(string message, params string[] files)
    {
        var result = CSharpGeneratorDriver.Create(new JsonFormatGenerator()).RunGenerators(Add(Empty, files)).GetRunResult();

        var error = Assert.Single(result.Diagnostics);
        Assert.StartsWith(message, error.GetMessage());
        Assert.Empty(result.GeneratedTrees);
    }

    [Fact]
    public void An_edit_rewrites_only_the_formatters_it_changes()
    {
        var records = Add(Empty, "[JsonRecord] struct A { public int X; }", "[JsonRecord] struct B { public int X; }");
        var options = new GeneratorDriverOptions(IncrementalGeneratorOutputKind.None, trackIncrementalGeneratorSteps: true);
        var driver = CSharpGeneratorDriver.Create([new JsonFormatGenerator().AsSourceGenerator()], driverOptions: options)
            .RunGenerators(records);

        var edited = records.ReplaceSyntaxTree(records.SyntaxTrees[0], Parse("[JsonRecord] struct A { public int Y; }"));
        var steps = driver.RunGenerators(edited).GetRunResult().Results[0].TrackedOutputSteps.SelectMany(step => step.Value);
        var reasons = steps.SelectMany(step => step.Outputs).Select(output => output.Reason);

        Assert.Equal([IncrementalStepRunReason.Modified, IncrementalStepRunReason.Cached], reasons);
    }

    private static CSharpCompilation Add(CSharpCompilation compilation, params string[] files) =>
        compilation.AddSyntaxTrees(files.Select(Parse));

    private static SyntaxTree Parse(string file) => CSharpSyntaxTree.ParseText("using Pallmere.Core.Json; " + file);
}
