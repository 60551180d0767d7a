namespace Pallmere.Content.Art;

/// <summary>
/// The music of the game, written as notes. Every piece contains the tones C, D, E, G and A, to which the effects are tuned.
/// </summary>
public sealed class Songs(SoundShelf shelf)
{
    /// <summary>The music of the farm by day: a descending bass below a melody that answers itself.</summary>
    public AudioContainer Morning { get; } = shelf.Song("""
        tempo 92
        swing 0.06
        room 0.1
        form A B A2 C B2

        lead   = kalimba loud 0 side 0.1
        answer = marimba loud -5 side 0.35
        chords = guitar from D3 loud -7 side -0.35
        inner  = marimba from G3 loud -13 side 0.4
        air    = pad from G3 loud -16
        low    = bass from E2 loud -3
        drum   = drum from E2 loud -6
        shaker = shaker from C8 loud -5 side 0.3

        A harmony | G | D/F# | Em7 | C | G/B | C | Am7 D7 | G |
        A lead    | D5 - B4 D5 G5 - - - | F#5 - E5 D5 A4 - - - | G4 - B4 E5 D5 - B4 - | C5 - E5 D5 C5 - - . |
        A lead    | D5 - B4 D5 G5 - - - | A5 - G5 E5 G5 - - - | E5 - C5 A4 D5 - C5 A4 | B4 - - - G4 - - . |
        A chords  | 2 3 4 5 4 3 4 3 |
        A low     | r - - . r - f - |
        A shaker  | x . x . x . x . |
        A drum    | x . . . x . . . |
        A2 answer | . . . . . . B4 D5 | . . . . . . F#4 A4 | . . . . . . . . | . . . . . . G4 E4 |
        A2 answer | . . . . . . B4 D5 | . . . . . . E5 C5 | . . . . . . . . | . . . . B4 D5 G5 . |

        B harmony | C | G/B | Am7 | G | C | G/B | Am7 | Dsus4 D |
        B answer  | E5 - - D5 E5 - G5 - | D5 - - B4 D5 - - - | C5 - - B4 C5 - E5 - | B4 - - A4 G4 - - . |
        B answer  | E5 - - D5 E5 - G5 - | D5 - G5 - B5 - - - | A5 - G5 E5 C5 - E5 - | G5 - - - F#5 - - . |
        B lead    | . | . . . . . . G5 B5 | . | . . . . . . D5 G5 | . | . | . | . |
        B chords  | 1 3 4 3 5 3 4 3 |
        B inner   | . 3 . 4 . 3 . 4 |
        B low     | r - - . r - f - |
        B shaker  | x . x . x . x . |
        B drum    | x . . x . . x . |

        C harmony | Em | C | G | D | Em | C | Am7 | D7sus4 D7 |
        C lead    | B4 - - - E5 - - - | G5 - - - E5 - D5 - | D5 - - - B4 - - - | A4 - - - D5 - F#5 - |
        C lead    | G5 - - - E5 - B4 - | C5 - - - E5 - G5 - | E5 - - - C5 - A4 - | D5 - - - A4 - - . |
        C chords  | 1 2 3 4 5 4 3 2 |
        C air     | 1+2+3 | 1+2+3 | 1+2+3 | 1+2+3 |
        C air     | 1+2+3 | 1+2+3 | 1+2+3 | 1+2+3 1+2+3 |
        C low     | r | r | r | r |
        C low     | r | r | r | r r |
        """);

    /// <summary>The music of the evening: a slow waltz.</summary>
    public AudioContainer Evening { get; } = shelf.Song("""
        tempo 88
        beats 3
        room 0.14
        form A A2 B A3 A2 B2

        lead   = kalimba side -0.1
        second = harp loud -3 side 0.3
        chords = guitar from E3 loud -8 side 0.35
        air    = pad from F3 loud -18 side -0.2
        low    = bass from E2 loud -4
        brush  = brush from E7 loud -9 side -0.3

        A harmony | F | Am | Bb | F/A | Gm7 | F/A | Bb | C7 |
        A lead    | C5 - - - A4 - | C5 - E5 - - - | D5 - - - Bb4 - | C5 - - - - - |
        A lead    | Bb4 - D5 - F5 - | F5 - - - C5 - | D5 - - C5 Bb4 - | G4 - - - - - |
        A chords  | . . 2+3 . 3+4 . |
        A low     | r - - - - - |
        A air     | 1+2+3 |
        A3 second | C5 - - - A4 - | C5 - E5 - - - | D5 - - - Bb4 - | C5 - - - - - |
        A3 second | Bb4 - D5 - F5 - | F5 - - - C5 - | D5 - - C5 Bb4 - | G4 - - - - - |
        A3 lead   | . | . . . . C5 E5 | F5 - - . . . | . . . . C5 F5 |
        A3 lead   | G5 - - . . . | . . . . F5 A5 | Bb5 - - . F5 - | E5 - - - - - |
        A3 brush  | . . x . x . |

        A2 harmony | F | Am | Bb | F/A | Gm7 | C7 | F | F |
        A2 lead    | C5 - - - A4 - | C5 - E5 - - - | F5 - - - D5 - | C5 - - - A4 - |
        A2 lead    | Bb4 - - C5 D5 - | E5 - - D5 C5 - | F5 - - - C5 - | A4 - - - - - |
        A2 second  | . | . | . | . . . . C4 F4 | . | . | . . A4 - F4 - | C4 - F4 - A4 - |

        B harmony | Dm | Am7 | Bb | F | Gm7 | Dm | Bb | C |
        B second  | F5 - - E5 D5 - | E5 - - - C5 - | D5 - - C5 Bb4 - | C5 - - - - - |
        B second  | D5 - - C5 Bb4 - | A4 - D5 - F5 - | F5 - - - D5 - | E5 - - - - - |
        B chords  | 1 2 3 4 3 2 |
        B low     | r - - - - - |
        B air     | 1+2+3 |
        B brush   | . . x . x . |
        B2 lead   | . | . . . . G5 E5 | . | . . . . A5 F5 | . | . | . . . . Bb4 D5 | G5 - - - E5 - |
        """);

    /// <summary>The music for exploring: a walking bass in an old mode that is neither happy nor sad.</summary>
    public AudioContainer Journey { get; } = shelf.Song("""
        tempo 104
        swing 0.04
        room 0.1
        form A B A2 C A B2

        lead   = marimba side -0.1
        second = kalimba loud -2 side 0.25
        chords = guitar from D3 loud -8 side 0.3
        walk   = marimba from A3 loud -12 side -0.4
        air    = pad from A3 loud -16
        low    = bass from E2 loud -3
        drum   = drum from D2 loud -5
        tick   = wood from A5 loud -9 side 0.35
        shaker = shaker from C8 loud -6 side -0.3

        A harmony | Dm | F | C | G | Dm | F | C | Am7 |
        A lead    | D5 - - A4 D5 - E5 - | F5 - - E5 C5 - - - | E5 - - D5 C5 - G4 - | B4 - - - D5 - - - |
        A lead    | D5 - - A4 D5 - F5 - | A5 - - G5 F5 - C5 - | G5 - - E5 C5 - E5 - | E5 - - - - - - - |
        A chords  | 2 . 4 3 . 4 3 . |
        A walk    | 1 3 2 3 1 3 2 3 |
        A low     | r - - r f - r - |
        A drum    | x . . x . . x . |
        A shaker  | . . x . . . x . |
        A2 second | . | . . . . . . A5 G5 | . | . . . . . . G5 B5 |
        A2 second | . | . . . . . . F5 A5 | . | . . C5 E5 G5 - - - |

        B harmony | F | G | Am | C | F | G | Am7 | Asus4 A |
        B second  | C5 - A4 C5 F5 - - - | D5 - B4 D5 G5 - - - | E5 - - - C5 - A4 - | G4 - C5 - E5 - - - |
        B second  | F5 - - E5 C5 - A4 - | B4 - D5 - G5 - - - | E5 - - D5 C5 - - - | D5 - - - C#5 - - - |
        B chords  | 2 3 4 3 5 3 4 3 |
        B walk    | . 3 . 3 . 4 . 3 |
        B low     | r - - - f - r - |
        B drum    | x . . . x . . x |
        B tick    | . . x . . . x . |
        B shaker  | x . x . x . x . |
        B2 lead   | . | . . . . . . B4 G4 | . | . . . . . . C5 G4 | . | . . . . . . D5 B4 | . | . |

        C harmony | Fmaj7 | C | G | Dm7 | Fmaj7 | C/E | G | Asus4 A |
        C second  | A4 - - - C5 - - - | G4 - - - E5 - - - | D5 - - - B4 - - - | A4 - - - - - - - |
        C second  | A4 - C5 - F5 - - - | E5 - - - G4 - - - | B4 - D5 - G5 - D5 - | E5 - - - C#5 - - - |
        C chords  | 1 2 3 4 5 4 3 2 |
        C air     | 1+2+3 | 1+2+3 | 1+2+3 | 1+2+3 |
        C air     | 1+2+3 | 1+2+3 | 1+2+3 | 1+2+3 1+2+3 |
        C low     | r | r | r | r |
        C low     | r | r | r | r r |
        """);

    /// <summary>The music of Chalkstep: a bright, skipping melody with hammers.</summary>
    public AudioContainer Terraces { get; } = shelf.Song("""
        tempo 112
        swing 0.1
        room 0.12
        form A A2 B A B2

        lead   = marimba side -0.1
        second = guitar loud -1 side 0.3
        chords = guitar from E3 loud -9 side -0.35
        low    = bass from E2 loud -3
        tick   = wood from A5 loud -9 side 0.35
        shaker = shaker from C8 loud -6 side -0.3

        A harmony | C | F | C | G | C | F | G | C |
        A lead    | G4 C5 E5 - G5 - E5 - | F5 - A5 - F5 E5 C5 - | E5 - G5 E5 C5 - G4 - | B4 C5 D5 - G4 - - . |
        A lead    | G4 C5 E5 - G5 - C6 - | A5 - F5 G5 A5 - F5 - | G5 - D5 E5 D5 - B4 - | C5 - - - . . . . |
        A chords  | . . 2+3 . . . 3+4 . |
        A low     | r - . . f - . . |
        A tick    | . . x . . . x x |
        A2 shaker | x . x x x . x x |
        A2 second | . | . | . | . . . . . D4 E4 G4 | . | . | . | . . G4 E4 C4 - - . |

        B harmony | Am | Em | F | C | Dm | Am | F | G |
        B second  | E5 - - C5 A4 - C5 - | B4 - - G4 E4 - G4 - | A4 - C5 - F5 - C5 - | E5 - - - G4 - - . |
        B second  | F5 - - D5 A4 - D5 - | E5 - - C5 A4 - C5 - | A4 - C5 D5 F5 - A5 - | G5 - - - D5 - B4 - |
        B chords  | 1 3 2 3 4 3 2 3 |
        B low     | r - - . r - f - |
        B shaker  | x . x . x . x . |
        B2 lead   | . | . . . . . . B5 G5 | . | . . . . . C5 E5 G5 | . | . . . . . . E5 A5 | . | . |
        """);

    /// <summary>The music of Reedlight Fen: a few glassy notes over slow water.</summary>
    public AudioContainer Reedlight { get; } = shelf.Song("""
        tempo 72
        beats 3
        room 0.24
        form A B A2 B2

        lead   = celesta loud -2 side 0.15
        second = kalimba loud -3 side -0.3
        chords = harp from A2 loud -7 side -0.2
        air    = pad from A3 loud -15
        low    = bass from E2 loud -6

        A harmony | Am | Fmaj7 | C | G | Am | Dm7 | Em | Am |
        A lead    | E5 - - - A5 - | A5 - G5 F5 E5 - | G5 - - - E5 - | D5 - - - - . |
        A lead    | C5 - E5 - A5 - | C6 - - - A5 - | G5 - - - B4 - | A4 - - - - . |
        A chords  | 1 3 4 5 4 3 |
        A air     | 1+2+3 |
        A low     | r - - - - - |
        A2 second | . | . | . | . . G4 - B4 - | . | . | . | . . C5 - E5 - |

        B harmony | F | C | Dm | Am | F | C | G | Em |
        B second  | A4 - C5 - F5 - | E5 - - - G4 - | A4 - D5 - F5 - | E5 - - - - . |
        B second  | F5 - - E5 C5 - | G5 - - - E5 - | D5 - - C5 B4 - | E5 - - - - . |
        B chords  | 1 2 3 4 3 2 |
        B air     | 1+2+3 |
        B low     | r - - - - - |
        B2 lead   | . | . . . . C6 - | . | . . A5 - C6 - | . | . | . | . . G5 - B5 - |
        """);

    /// <summary>The music of Bellwether Top: a shepherd's horn that is answered by bells.</summary>
    public AudioContainer Bellwether { get; } = shelf.Song("""
        tempo 80
        room 0.22
        form A B A2 B2

        lead   = horn loud -5 side -0.15
        second = celesta loud -3 side 0.3
        chords = harp from D3 loud -8 side 0.25
        air    = pad from A3 loud -16
        low    = bass from D2 loud -4
        sleigh = shaker from E8 loud -8 side -0.35

        A harmony | D | C | G | D | Bm | G | Asus4 A | D |
        A lead    | D4 - - - A4 - - - | G4 - - - E4 - C4 - | D4 - G4 - B4 - - - | A4 - - - - - . . |
        A lead    | B4 - - - F#4 - D4 - | G4 - - - B4 - D5 - | A4 - - - E4 - - - | D4 - - - - - . . |
        A chords  | 1 3 4 3 5 3 4 3 |
        A air     | 1+2+3 |
        A low     | r - - - - - - - |
        A2 second | . | . | . | . . . . D5 F#5 A5 - | . | . | . | . . . . A5 F#5 D5 - |
        A2 sleigh | x . x . x . x . |

        B harmony | G | D | Em | Bm | C | G | Em | A |
        B second  | B5 - G5 - D5 - G5 - | A5 - F#5 - D5 - - - | G5 - E5 - B4 - E5 - | F#5 - - - D5 - - . |
        B second  | E5 - G5 - C6 - G5 - | B5 - - A5 G5 - D5 - | E5 - G5 - B5 - G5 - | A5 - - - E5 - - . |
        B chords  | 1 2 3 4 5 4 3 2 |
        B low     | r - - - f - - - |
        B sleigh  | x . x x x . x . |
        B2 lead   | G4 | F#4 | E4 | D4 | E4 | D4 | E4 | E4 |
        """);
}
