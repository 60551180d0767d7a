/*
 * Maps each vertex type to one handler instance that all charts share, so handlers must not keep
 * the state of a vertex in fields.
 */
using Com.Tarvosk.Core.Frontend.StateChart.Data;

namespace Com.Tarvosk.Core.Frontend.StateChart.Logic;

internal static class VertexProcessor
{
    /// <summary>
    /// The enum value serves as the index. This works as long as the values run from 0 without gaps
    /// or duplicates.
    /// </summary>
    private static readonly VertexHandler?[] VertexToHandler = [.. Enum.GetValues<VertexType>().Select(Create)];

    public static VertexHandler GetVertexHandler(VertexType type) =>
        VertexToHandler[(int)type] ?? throw new NotImplementedException($"A {type} vertex can't be entered");

    /// <summary>
    /// A type without a handler yields null here, so the exception comes when such a vertex is used
    /// and not when this class is initialized.
    /// </summary>
    private static VertexHandler? Create(VertexType type) => type switch
    {
        VertexType.State => new StateHandler(),
        VertexType.Initial => new PseudoStateHandler(),
        VertexType.Choice or VertexType.Junction => new ChoiceHandler(),
        VertexType.ShallowHistory => new ShallowHistoryHandler(),
        VertexType.Final => new FinalHandler(),
        VertexType.Fork or VertexType.Join => new ForkJoinHandler(),
        _ => null,
    };
}
