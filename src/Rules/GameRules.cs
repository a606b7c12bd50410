using System.Collections.Immutable;
using Microsoft.CodeAnalysis;
using Microsoft.CodeAnalysis.Diagnostics;
using Microsoft.CodeAnalysis.Operations;

namespace Morvane.Rules;

/// <summary>Rules that the compiler enforces in src/Game, besides the calls that its BannedSymbols.txt forbids.</summary>
[DiagnosticAnalyzer(LanguageNames.CSharp)]
public sealed class GameRules : DiagnosticAnalyzer
{
    static readonly DiagnosticDescriptor
        idle = Rule("MV1", "This coroutine never runs: pass it to StartRoutine"),
        blind = Rule("MV2", "'is null' does not detect destroyed objects: write '== null', or '.OrNull()' before it"),
        speed = Rule("MV3", "Only QSystem.Speed.cs may set the speed of time: call PauseGame or SlowGame");

    public override ImmutableArray<DiagnosticDescriptor> SupportedDiagnostics => [idle, blind, speed];

    static DiagnosticDescriptor Rule(string id, string message) => new(id, message, message, "Game", DiagnosticSeverity.Warning, true);

    public override void Initialize(AnalysisContext context)
    {
        context.ConfigureGeneratedCodeAnalysis(GeneratedCodeAnalysisFlags.None);
        context.EnableConcurrentExecution();
        Refuse<IExpressionStatementOperation>(OperationKind.ExpressionStatement, idle, static (statement, _) =>
            statement.Operation is IInvocationOperation { Type.Name: "IEnumerator" });
        Refuse<IIsPatternOperation>(OperationKind.IsPattern, blind, static (test, _) =>
            (test.Pattern is INegatedPatternOperation not ? not.Pattern : test.Pattern)
                is IConstantPatternOperation { Value.ConstantValue: { HasValue: true, Value: null } }
            && test.Value is not IInvocationOperation { TargetMethod.Name: "OrNull" } && IsDestroyable(test.Value.Type));
        Refuse<ISimpleAssignmentOperation>(OperationKind.SimpleAssignment, speed, static (assignment, place) =>
            assignment.Target is IPropertyReferenceOperation { Property: { Name: "Scale", ContainingType.Name: "Clock" } } && place.ContainingType.Name != "QSystem");

        void Refuse<T>(OperationKind kind, DiagnosticDescriptor rule, Func<T, ISymbol, bool> isWrong) where T : IOperation =>
            context.RegisterOperationAction(found =>
            {
                if (isWrong((T)found.Operation, found.ContainingSymbol))
                    found.ReportDiagnostic(Diagnostic.Create(rule, found.Operation.Syntax.GetLocation()));
            }, kind);
    }

    static bool IsDestroyable(ITypeSymbol? type) => type != null && (type.Name == "Destroyable" || IsDestroyable(type.BaseType));
}
