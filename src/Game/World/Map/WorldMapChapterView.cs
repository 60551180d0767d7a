/*
 * Takes a page's number and title from its place among its siblings whenever it is enabled; the
 * first page uses the keys ending in 01.
 */
namespace Pallmere.Game.World;

/// <summary>One page of the map.</summary>
public sealed class WorldMapChapterView : Component
{
    [UiRef] public Label Chapter = null!;
    [UiRef] public Label Title = null!;

    protected override void OnEnabled()
    {
        var number = SceneObject.SiblingIndex + 1;
        Chapter.Text = Loca.GetText($"ChapterMaps.Chapter{number:00}");
        Title.Text = Loca.GetText($"ChapterMaps.ChapterName{number:00}");
    }
}
