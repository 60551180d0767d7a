/*
 * Stored dialog data: waiting chapters by id, and read marks by dialog key.
 */
namespace Modules.ZoneSimulation.State;

[JsonRecord]
public struct ZoneEntityDialogState
{
    public EntityId Id;
    public ZoneDialogChapter Chapter;
}

[JsonRecord]
public struct ZoneNpcDialogState
{
    public Key DialogKey;
    public bool Read;
}
