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
        unstartedRoutine = Rule("MV1", "This coroutine never runs: pass it to StartRoutine"),
        destroyedCheck = Rule("MV2", "'is null' does not detect destroyed objects: write '== null', or '.OrNull()' before it"),
        timeScale = Rule("MV3", "Only QSystem.Speed.cs may set the speed of time: call PauseGame or SlowGame");

    public override ImmutableArray<DiagnosticDescriptor> SupportedDiagnostics => [unstartedRoutine, destroyedCheck, timeScale];

    static DiagnosticDescriptor Rule(string id, string message) => new(id, message, message, "Game", DiagnosticSeverity.Warning, true);

    public override void Initialize(AnalysisContext context)
    {
        context.ConfigureGeneratedCodeAnalysis(GeneratedCodeAnalysisFlags.None);
        context.EnableConcurrentExecution();
        AddRule<IExpressionStatementOperation>(OperationKind.ExpressionStatement, unstartedRoutine, static (statement, _) =>
            statement.Operation is IInvocationOperation { Type.Name: "IEnumerator" });
        AddRule<IIsPatternOperation>(OperationKind.IsPattern, destroyedCheck, static (test, _) =>
            (test.Pattern is INegatedPatternOperation not ? not.Pattern : test.Pattern)
                is IConstantPatternOperation { Value.ConstantValue: { HasValue: true, Value: null } }
            && test.Value is not IInvocationOperation { TargetMethod.Name: "OrNull" } && IsDestroyable(test.Value.Type));
        AddRule<ISimpleAssignmentOperation>(OperationKind.SimpleAssignment, timeScale, static (assignment, containingSymbol) =>
            assignment.Target is IPropertyReferenceOperation { Property: { Name: "Scale", ContainingType.Name: "Clock" } } && containingSymbol.ContainingType.Name != "QSystem");

        void AddRule<T>(OperationKind kind, DiagnosticDescriptor rule, Func<T, ISymbol, bool> isWrong) where T : IOperation =>
            context.RegisterOperationAction(operation =>
            {
                if (isWrong((T)operation.Operation, operation.ContainingSymbol))
                    operation.ReportDiagnostic(Diagnostic.Create(rule, operation.Operation.Syntax.GetLocation()));
            }, kind);
    }

    static bool IsDestroyable(ITypeSymbol? type) => type != null && (type.Name == "Destroyable" || IsDestroyable(type.BaseType));
}
