"""Writes all tables of the battles and the texts they use."""
import animations
import arms
import campaign
import foes
import goals
import kill_bonuses
import modes
import places
from table import read_table, texts


def main():
    animations.build()
    arms.build()
    kill_bonuses.build()
    places.build()
    goals.build()
    steady, timed, battles = campaign.build()
    boss_id = modes.build(steady)
    campaign.write_campaign(steady, timed, battles)
    foes.build(campaign.BOSSES)
    modes.write_boss_challenge_zombies(boss_id, read_table("Config/Zombie/ConfigZombie"))
    texts.write()


if __name__ == "__main__":
    main()
