namespace Pallmere.Design;

/// <summary>The villagers, by their names in the story.</summary>
public static class Cast
{
    public const Key Wilma = NPC_Productions_Feedmill_F;
    public const Key Anton = NPC_Productions_Sawmill_M;
    public const Key Odile = NPC_Productions_Bakery_F;
    public const Key Jory = NPC_Productions_Dairy_M;
    public const Key Nesta = NPC_Productions_Pottery_F;
    public const Key Ferris = NPC_Productions_Carpentry_M;
    public const Key Ilo = NPC_Productions_Glassblower_M;
    public const Key Bea = NPC_Productions_Weaver_F;

    /// <summary>The player's character as a speaker.</summary>
    public const Key Clerk = Key.PlayerCharacter;

    public static readonly IReadOnlyList<Key> Villagers = [Wilma, Anton, Odile, Jory, Nesta, Ferris, Ilo, Bea];

    /// <summary>The passengers of the ferry. They only appear in the tasks of the merge board.</summary>
    public static readonly IReadOnlyList<(Key Key, bool IsFemale)> Passengers =
    [
        (NPC_Story_Main_Couple_Travelers_F, true), (NPC_Story_Main_Kai_M, false), (NPC_Productions_CanningFactory_F, true),
        (NPC_Story_Main_Anila_F, true), (NPC_Story_Main_Couple_Travelers_M, false), (NPC_Story_Main_DrBrock_M, false),
        (NPC_Story_Main_Curator_F, true), (NPC_Story_Main_SoupLady_F, true), (NPC_Story_Main_Oracle_M, false),
    ];
}
