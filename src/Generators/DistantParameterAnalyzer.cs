using System.Collections.Immutable;
using Microsoft.CodeAnalysis;
using Microsoft.CodeAnalysis.Diagnostics;
using Microsoft.CodeAnalysis.Operations;

namespace Pallmere.Generators;

/// <summary>
/// Restricts the use of a class's constructor parameters to the file that declares them. In other files they would look like undeclared
/// variables.
/// </summary>
[DiagnosticAnalyzer(LanguageNames.CSharp)]
public sealed class DistantParameterAnalyzer : DiagnosticAnalyzer
{
    private static readonly DiagnosticDescriptor Rule = new(
        "PALL002", "What the files of a class share is a field",
        "'{0}' is a parameter of the class, declared in another file: make it a private field there", "Style",
        DiagnosticSeverity.Warning, isEnabledByDefault: true);

    public override ImmutableArray<DiagnosticDescriptor> SupportedDiagnostics { get; } = [Rule];

    public override void Initialize(AnalysisContext context)
    {
        context.ConfigureGeneratedCodeAnalysis(GeneratedCodeAnalysisFlags.None);
        context.EnableConcurrentExecution();
        context.RegisterOperationAction(Check, OperationKind.ParameterReference);
    }

    /// <summary>Initialisers may read a parameter in any file, because they can't use a field instead.</summary>
    private static void Check(OperationAnalysisContext context)
    {
        var parameter = ((IParameterReferenceOperation)context.Operation).Parameter;
        if (context.ContainingSymbol is IMethodSymbol
            && parameter.DeclaringSyntaxReferences.FirstOrDefault() is { } declaration
            && declaration.SyntaxTree != context.Operation.Syntax.SyntaxTree)
        {
            context.ReportDiagnostic(Diagnostic.Create(Rule, context.Operation.Syntax.GetLocation(), parameter.Name));
        }
    }
}
