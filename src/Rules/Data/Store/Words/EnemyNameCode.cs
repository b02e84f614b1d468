/*
 * Numbers the creatures by their place in the list, from None = 0, so orc1 is 4 and flower1 is 14.
 * A name put in, taken out or moved before the end would therefore change which creatures the room
 * files mean.
 */
namespace Velduran;

/// <summary>Every creature that can stand in a room. Room files hold the number, tables and drawings the name.</summary>
enum EnemyNameCode
{
    None, act1_orc1, slime1, slime2, orc1, orc2, orc3, orc4, orc5, orc6, goblin1, bug1, bug2, bug3, flower1,
    flower2, flower3, ghost1, ghost2, ghost3, eyebat1, eyebat2, eyebat3, golem1, golem2, skeleton1, skeleton2,
    skeleton3, skeleton4, skeleton5, skeleton6, bee1, bee2, bee3, boar1, boar2, boar3, pig1, pig2, worm1,
    minidragon1, minidragon2, cyclop1, snake1, snake2, snake3, spider1, spider2, mushroom1, frog1, tree1, gaur1,
    wolf1, wolf2, wolf3, wolf4, cactus1, cactus2, scorpion1, scorpion2, scorpion3, maybug1, witch1, komodo1,
    komodo2, starfish1, starfish2, snail1, crab1, golden_dragon, fallen_knight_green, troll1, troll2, tete1,
    troll3, troll4, orc7, ghost4, bat1, golem3, golem4, penguin2, ice_merriman1, ice_merriman2, orc8, butterfly1,
    pumpkin1, bat2, bat3, scorpion4, lynx1, witch3, witch4, tolvink1, scorpion5, scorpion6, ice_bear1, ice_bear2,
    brown_bear2, brown_bear1, snake4, snake5, witch5, tyrant_dragon, balrog, mushroom2, spider3, spider4, spider5,
    /// <summary>
    /// Numbers do not group the kinds: witch2 comes last, after witch5 and the spiders, so no range
    /// of them stands for a family.
    /// </summary>
    spider6, witch2,
}
