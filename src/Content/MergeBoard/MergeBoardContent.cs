namespace Pallmere.Content.MergeBoard;

internal static class MergeBoardContent
{
    public static void AddTo(ContentBuilder content)
    {
    }
}
