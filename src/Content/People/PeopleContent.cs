namespace Pallmere.Content.People;

internal static class PeopleContent
{
    public static void AddTo(ContentBuilder content)
    {
        VillagerLooks.AddTo(content.Objects);
        AgentsContent.AddTo(content);
    }
}
