namespace Pallmere.Design;

public static partial class NewKeys
{
    public static readonly Key ArrivalScene = NewKey();
    public static readonly Key LedgerLesson = NewKey(), HarvestLesson = NewKey(), SowLesson = NewKey(), BushesLesson = NewKey();
    public static readonly Key FeedMillLesson = NewKey(), HensLesson = NewKey(), OrderLesson = NewKey(), WorkbenchLesson = NewKey();
    public static readonly Key WindmillLesson = NewKey();
}

/// <summary>Declares the cinematics of the first nine quests.</summary>
internal sealed class TutorialSheet : ISheet
{
    public void Write()
    {
        StageNamed("Home").Marker("Welcome", 56, 58);
        StageNamed("Home").Marker("Meadow", 42, 33);
        CutScene(ArrivalScene, HomeStage);
        Key[] lessons =
            [LedgerLesson, HarvestLesson, SowLesson, BushesLesson, FeedMillLesson, HensLesson, OrderLesson, WorkbenchLesson,
                WindmillLesson];
        Array.ForEach(lessons, static lesson => Lesson(lesson, HomeStage));
    }
}
