/*
 * Adds the user interface to one content builder, by calling its five parts in turn.
 */
namespace Pallmere.Content.Ui;

internal static class UiContent
{
    public static void AddTo(ContentBuilder content)
    {
        BubbleContent.AddTo(content);
        PopupContent.AddTo(content);
        ScreenContent.AddTo(content);
        Texts.AddTo(content);
        TooltipContent.AddTo(content);
    }
}
