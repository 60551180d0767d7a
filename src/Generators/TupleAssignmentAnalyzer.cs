using System.Collections.Immutable;
using Microsoft.CodeAnalysis;
using Microsoft.CodeAnalysis.CSharp;
using Microsoft.CodeAnalysis.CSharp.Syntax;
using Microsoft.CodeAnalysis.Diagnostics;

namespace Pallmere.Generators;

/// <summary>
/// Allows only one assignment in a statement. A tuple may still swap values, compute new values from each other's old ones, and copy a
/// constructor's parameters.
/// </summary>
[DiagnosticAnalyzer(LanguageNames.CSharp)]
public sealed class TupleAssignmentAnalyzer : DiagnosticAnalyzer
{
    private static readonly DiagnosticDescriptor Rule = new(
        "PALL001", "One statement sets one thing", "Set one thing in one statement: a tuple is for swapping values", "Style",
        DiagnosticSeverity.Warning, isEnabledByDefault: true);

    public override ImmutableArray<DiagnosticDescriptor> SupportedDiagnostics { get; } = [Rule];

    public override void Initialize(AnalysisContext context)
    {
        context.ConfigureGeneratedCodeAnalysis(GeneratedCodeAnalysisFlags.None);
        context.EnableConcurrentExecution();
        context.RegisterSyntaxNodeAction(Check, SyntaxKind.SimpleAssignmentExpression);
    }

    private static void Check(SyntaxNodeAnalysisContext context)
    {
        var assignment = (AssignmentExpressionSyntax)context.Node;
        if (assignment is { Left: TupleExpressionSyntax targets, Right: TupleExpressionSyntax values }
            && !targets.Arguments.Any(target => target.Expression is DeclarationExpressionSyntax)
            && !UsesOldValues(targets, values)
            && !CopiesParameters(assignment, values))
        {
            context.ReportDiagnostic(Diagnostic.Create(Rule, assignment.GetLocation()));
        }
    }

    /// <summary>Whether a value is computed from a target that a separate statement would have changed already.</summary>
    private static bool UsesOldValues(TupleExpressionSyntax targets, TupleExpressionSyntax values) =>
        targets.Arguments.Where((target, i) => values.Arguments.Skip(i + 1).Any(value => Reads(value, target.Expression))).Any();

    private static bool Reads(SyntaxNode value, ExpressionSyntax target) =>
        value.DescendantNodes().Any(node => SyntaxFactory.AreEquivalent(node, target));

    private static bool CopiesParameters(AssignmentExpressionSyntax assignment, TupleExpressionSyntax values) =>
        assignment.FirstAncestorOrSelf<ConstructorDeclarationSyntax>() is { } constructor
        && values.Arguments.All(value => value.Expression is IdentifierNameSyntax name
            && constructor.ParameterList.Parameters.Any(parameter => parameter.Identifier.ValueText == name.Identifier.ValueText));
}
