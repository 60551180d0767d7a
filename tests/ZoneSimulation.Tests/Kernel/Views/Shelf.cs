/*
 * Provides sample containers and records for the view tests, with the lists as fields because the
 * views take them by reference.
 */
namespace Pallmere.ZoneSimulation.Tests.Views;

/// <summary>A container of records, like a stage.</summary>
internal sealed class Shelf
{
    public EntityId Id;
    public List<Jar>? Jars;
    public List<int>? Labels;
    public int Dust;

    public Shelf(int id, params Jar[] jars)
    {
        Id = new EntityId(id);
        Jars = [.. jars];
    }
}

internal record struct Jar(int Id, string Content, params int[] Uses);
