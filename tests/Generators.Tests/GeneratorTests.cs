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
    [InlineData("The members of Field lie in several files", "[Pallmere.Core.Json.JsonRecord] partial struct Field { public int A; }", "partial struct Field { public int B; }")]
    [InlineData("Field has no member for the parameter 'b'", "[Pallmere.Core.Json.JsonRecord] class Field { public int A; public Field(int a, int b) { } }")]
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
        var records = Add(Empty, "[Pallmere.Core.Json.JsonRecord] struct A { public int X; }", "[Pallmere.Core.Json.JsonRecord] struct B { public int X; }");
        var options = new GeneratorDriverOptions(IncrementalGeneratorOutputKind.None, trackIncrementalGeneratorSteps: true);
        var driver = CSharpGeneratorDriver.Create([new JsonFormatGenerator().AsSourceGenerator()], driverOptions: options).RunGenerators(records);

        var edited = records.ReplaceSyntaxTree(records.SyntaxTrees[0], CSharpSyntaxTree.ParseText("[Pallmere.Core.Json.JsonRecord] struct A { public int Y; }"));
        var outputs = driver.RunGenerators(edited).GetRunResult().Results[0].TrackedOutputSteps.SelectMany(step => step.Value).SelectMany(step => step.Outputs);

        Assert.Equal([IncrementalStepRunReason.Modified, IncrementalStepRunReason.Cached], outputs.Select(output => output.Reason));
    }

    private static CSharpCompilation Add(CSharpCompilation compilation, params string[] files) =>
        compilation.AddSyntaxTrees(files.Select(file => CSharpSyntaxTree.ParseText(file)));
}
