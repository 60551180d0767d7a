namespace Pallmere.Game.Story;

/// <summary>Points at one or two elements as soon as they exist.</summary>
public abstract class TimelineUIPointerAsset<TBehaviour> : TutorialPlayableAsset<TBehaviour>, IPointsAtElements
    where TBehaviour : TutorialPlayableBehaviour, new()
{
    public UiReferenceKey Reference { get; init; }

    /// <summary>The query that finds the element if there is no key.</summary>
    public UiReferenceQuery? ReferenceQuery { get; init; }
    public UiReferenceKey Reference2 { get; init; }
    public UiReferenceQuery? ReferenceQuery2 { get; init; }

    public UiReferenceKey[] FindKeys()
    {
        var first = Resolve(Reference, ReferenceQuery);
        var second = Resolve(Reference2, ReferenceQuery2);
        return second.IsValid ? [first, second] : [first];

        static UiReferenceKey Resolve(UiReferenceKey key, UiReferenceQuery? query) =>
            key.IsValid || query == null ? key : query.FindReference();
    }
}
