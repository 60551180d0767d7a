namespace Pallmere.Content.Ui;

internal static class UiContent
{
    public static void AddTo(ContentBuilder content)
    {
        PopupContent.AddTo(content);
        ScreenContent.AddTo(content);
        Texts.AddTo(content);
    }
}
