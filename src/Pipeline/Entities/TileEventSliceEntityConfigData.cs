/*
 * An entity asset whose ids belong to the TileEventSlice context.
 */
namespace Pallmere.Pipeline;

public sealed class TileEventSliceEntityConfigData : EntityConfigData
{
    public override IdContext IdContext => IdContext.TileEventSlice;
}
