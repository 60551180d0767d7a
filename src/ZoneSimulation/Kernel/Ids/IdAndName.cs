/*
 * Pairs a numeric id with a name for JSON data.
 */
namespace Modules.ZoneSimulation.Ids;

[JsonRecord]
public class IdAndName
{
    public int Id;
    public string Name;
}
