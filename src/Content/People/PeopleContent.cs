/*
 * Registers all content about people by passing the same builder to four parts in turn.
 */
namespace Pallmere.Content.People;

internal static class PeopleContent
{
    public static void AddTo(ContentBuilder content)
    {
        AgentsContent.AddTo(content);
        CardPacksContent.AddTo(content);
        FriendshipContent.AddTo(content);
        NpcHomesContent.AddTo(content);
    }
}
