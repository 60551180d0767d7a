namespace Pallmere.Game.MergeBoard;

/// <param name="LastChangedFrame">The frame of the last change. Items that changed later are preferred, because the player has just seen
/// them.</param>
public readonly record struct MergeCandidate(EntityId Entity, Key Type, BoardPosition Cell, bool IsHidden, int LastChangedFrame);

/// <summary>Chooses the most useful merge for a hint. Producers come first, then merges that free a hidden item.</summary>
public static class MergePairSearch
{
    /// <param name="partnerOf">Returns the type with which a type can be merged, or None.</param>
    public static (MergeCandidate First, MergeCandidate Second)? FindBoardItemCombination(
        IEnumerable<MergeCandidate> candidates, Func<Key, Key> partnerOf, Func<Key, bool> isProducer)
    {
        var byType = candidates.ToLookup(static piece => piece.Type);
        foreach (var type in byType.Select(static group => group.Key).OrderByDescending(isProducer).ThenByDescending(HasHidden))
        {
            if (NewestFirst(type).FindAll(static piece => !piece.IsHidden) is not [var first, ..])
                continue;

            var partner = partnerOf(type);
            var partners = NewestFirst(partner).FindAll(piece => piece != first && piece.IsHidden == HasHidden(partner));
            if (partners.Count > 0)
                return (first, partners.MinBy(piece => piece.Cell.ManhattanDistance(first.Cell)));
        }

        return null;

        bool HasHidden(Key type) => byType[type].Any(static piece => piece.IsHidden);

        List<MergeCandidate> NewestFirst(Key type) => [.. byType[type].OrderByDescending(static piece => piece.LastChangedFrame)];
    }
}
