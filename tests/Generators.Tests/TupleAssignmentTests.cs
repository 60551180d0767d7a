using Microsoft.CodeAnalysis;
using Microsoft.CodeAnalysis.CSharp;
using Microsoft.CodeAnalysis.Diagnostics;

namespace Pallmere.Generators.Tests;

public class TupleAssignmentTests
{
    [Theory]
    [InlineData("(x, y) = (1, 2);", true)]
    [InlineData("(x, y) = (y, 1);", true)]
    [InlineData("(x, y) = (y, x);", false)]
    [InlineData("(x, y) = (2, (x * 3));", false)]
    [InlineData("(x, y) = Pair();", false)]
    [InlineData("var (a, b) = (x, y);", false)]
    public async Task A_tuple_sets_several_things_only_where_one_after_the_other_would_give_something_else(
        string statement, bool isReported)
    {
        var found = await Check($"int x, y; (int, int) Pair() => default; void Set() {{ {statement} }}");

        Assert.Equal(isReported, found.Length > 0);
    }

    [Theory]
    [InlineData("(x, y) = (a, b);", false)]
    [InlineData("(x, y) = (a, b + 1);", true)]
    public async Task A_constructor_may_copy_its_parameters(string statement, bool isReported)
    {
        var found = await Check($"int x, y; Sample(int a, int b) {{ {statement} }}");

        Assert.Equal(isReported, found.Length > 0);
    }

    private static async Task<Diagnostic[]> Check(string members)
    {
        var compilation = CSharpCompilation.Create("Sample", [CSharpSyntaxTree.ParseText($"class Sample {{ {members} }}")]);
        return [.. await compilation.WithAnalyzers([new TupleAssignmentAnalyzer()]).GetAnalyzerDiagnosticsAsync()];
    }
}
