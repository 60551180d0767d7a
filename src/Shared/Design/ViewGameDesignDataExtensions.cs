/*
 * Packs a zone type's highlight into one vector, with Radius as first and third component and
 * Height between them.
 */
namespace Game.Shared;

public static class ViewGameDesignDataExtensions
{
    public static ZoneVector3 GetHighlightSize(this IViewGameDesignData viewGameDesignData, Key zoneType)
    {
        var highlight = viewGameDesignData.GetHighlight(zoneType);
        return new ZoneVector3(highlight.Radius, highlight.Height, highlight.Radius);
    }
}
