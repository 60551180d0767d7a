/*
 * Compares whole keys but hashes only the entity or, without one, the type, so keys may share a
 * hash and still differ.
 */
namespace Pallmere.Game.Ui;

public sealed class UiReferenceKeyComparer : IEqualityComparer<UiReferenceKey>
{
    public bool Equals(UiReferenceKey x, UiReferenceKey y) => x == y;

    public int GetHashCode(UiReferenceKey key) =>
        key.EntityFilter != EntityReference.Invalid ? key.EntityFilter.Key : (int)key.ZoneType;
}
